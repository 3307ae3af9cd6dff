import { RivuzeSecondaryButton } from '#ui/second-generation';

import { InfoText, yesOrNo } from '../parts/texts';
import type { HeaderChoices } from './headerChoices';

interface HeaderControlsProps {
  choices: HeaderChoices;
  onChange: (choices: HeaderChoices) => void;
}

export function HeaderControls({ choices, onChange }: HeaderControlsProps) {
  const { header, titleLength, headerMode, pageType } = choices;
  const { isBackButton, isRightButton, isRefreshCallback, isFooter } = choices;
  const isStandard = header === 'Standard-Header';
  const button = (title: string, change: Partial<HeaderChoices>) => (
    <RivuzeSecondaryButton title={title} onPress={() => onChange({ ...choices, ...change })} />
  );

  return (
    <>
      <InfoText name="Header" value={header} />
      {button('Toggle Standard/OOBE Header', {
        header: isStandard ? 'OOBE-Header' : 'Standard-Header',
      })}
      <InfoText name="Short / Long Title" value={titleLength} />
      {button('Toggle Short/Long Title', {
        titleLength: titleLength === 'Short' ? 'Long' : 'Short',
      })}
      <InfoText name="Header interaction mode" value={headerMode} />
      {button('Set Static', { headerMode: 'Static' })}
      {button('Set Scrolling', { headerMode: 'Scrolling' })}
      {button('Set Overlap Scrolling', { headerMode: 'Scrolling-Overlap' })}
      <InfoText name="isBackButton" value={yesOrNo(isBackButton)} />
      {button('Toggle Left Button', { isBackButton: !isBackButton })}
      <InfoText name="isRightButton" value={yesOrNo(isRightButton)} />
      {button('Toggle Right Button', { isRightButton: !isRightButton })}
      <InfoText name="isRefreshCallback" value={yesOrNo(isRefreshCallback)} />
      {button('Toggle is Refresh Callback', { isRefreshCallback: !isRefreshCallback })}
      {isStandard ? (
        <>
          <InfoText name="Page Type" value={pageType} />
          {button('Toggle Page Type', { pageType: pageType === 'Parent' ? 'Child' : 'Parent' })}
          {button('Set Text Sub-Header', { subHeader: 'Text' })}
          {button('Set Large Empty Sub-Header', { subHeader: 'Large Empty' })}
          {button('Set Time Window Sub-Header', { subHeader: 'Time Window' })}
          {button('Remove Sub-Header', { subHeader: undefined })}
        </>
      ) : (
        <>
          <InfoText name="isFooter" value={yesOrNo(isFooter)} />
          {button('Toggle Footer', { isFooter: !isFooter })}
        </>
      )}
    </>
  );
}
