/*
 * Shows the feedback form and tells the person how sending it went. useFeedbackForm holds the
 * draft, the errors and the phase, and this page draws them and hands edits and presses back.
 * Submit either reveals the errors and scrolls to the top, or starts sending, after which the
 * phase decides which modal is visible. As both modals depend on that one phase, they can't both
 * be visible.
 */
import { useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { back, usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { colorTokens, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FEEDBACK_TYPES } from '../report/FeedbackType';
import { getString } from '../strings';
import { NordixFeedbackModal } from './NordixFeedbackModal';
import { NordixFeedbackPicker } from './NordixFeedbackPicker';
import { NordixFeedbackTextField } from './NordixFeedbackTextField';
import {
  TEST_ID_CONFIRMATION_MODAL,
  TEST_ID_CORVANE_ALIAS,
  TEST_ID_DESCRIPTION,
  TEST_ID_ERROR_MODAL,
  TEST_ID_FEEDBACK_TYPE_BUTTON,
  TEST_ID_FEEDBACK_TYPE_TITLE,
  TEST_ID_SUBMIT,
  TEST_ID_SUMMARY,
} from './testIds';
import { useFeedbackForm } from './useFeedbackForm';

// The first type is optional, as a page can be opened by its name alone.
const FirstType = v.fallback(v.picklist(FEEDBACK_TYPES), 'Feedback');

/**
 * Each type needs its own strings here and in the modals. 'Bug', for example, uses type_Bug,
 * submit_new_Bug and error_Bug, so a new type must come with all three.
 */
const typeOptions = FEEDBACK_TYPES.map((value) => ({ value, label: getString(`type_${value}`) }));

export default function NordixFeedbackPage() {
  // An unknown type becomes 'Feedback' too, instead of throwing. This value only starts a blank
  // draft: a kept draft or a choice in the picker replaces it, so what follows must read
  // draft.feedbackType.
  const firstType = v.parse(FirstType, usePageParams<'NordixFeedbackPage'>().feedbackType);
  const scrollView = useRef<ScrollViewInstance>(null);
  // This shows the first fields, which the button pushes out of sight on a small phone.
  const showFirstFields = () => scrollView.current?.scrollTo({ y: 0 });
  const form = useFeedbackForm(firstType, showFirstFields);
  // The errors stay hidden until Submit meets an invalid draft, and they are hidden again after a
  // success. In between they follow each edit.
  const { draft, errors, phase, edit, submit, retry, closeOutcome } = form;

  // The modal can still be pressed while it slides out. closeOutcome() sets the phase back to
  // 'editing', so a press after that render ends at the check, and back() doesn't leave a second
  // page.
  function leave() {
    if (phase !== 'sent') return;
    closeOutcome();
    back();
  }

  // Edits are ignored during sending, so the fields keep showing the text that is on its way. Both
  // modals close through closeOutcome, which changes the phase but not the draft: "Cancel" after a
  // failure leaves the text as it was. After a success the hook has already emptied the summary
  // and the description but kept the type, so the link can still name the kind of report that was
  // just sent.
  return (
    <RivuzeNavigationScrollingChildPage title={getString('page_title')} scrollViewRef={scrollView}>
      <View style={styles.form}>
        <NordixFeedbackPicker
          settingsTitle={getString('feedback_type')}
          settingsTitleTestId={TEST_ID_FEEDBACK_TYPE_TITLE}
          selectableButtonTestId={TEST_ID_FEEDBACK_TYPE_BUTTON}
          availableOptions={typeOptions}
          selectedValue={draft.feedbackType}
          onSelectedValue={(feedbackType) => edit({ feedbackType })}
        />
        <NordixFeedbackTextField
          label={getString('alias')}
          value={draft.alias}
          handleTextChange={(alias) => edit({ alias })}
          errorMessage={errors.alias}
          autoCorrect={false}
          autoCapitalize="none"
          testID={TEST_ID_CORVANE_ALIAS}
        />
        <NordixFeedbackTextField
          label={getString('summary')}
          value={draft.summary}
          handleTextChange={(summary) => edit({ summary })}
          errorMessage={errors.summary}
          testID={TEST_ID_SUMMARY}
        />
        <NordixFeedbackTextField
          label={getString('description')}
          value={draft.description}
          handleTextChange={(description) => edit({ description })}
          errorMessage={errors.description}
          multiline
          testID={TEST_ID_DESCRIPTION}
        />
        <RivuzeText style={styles.note}>{getString('what_goes_along')}</RivuzeText>
        <RivuzePrimaryButton
          title={getString('submit')}
          isLoading={phase === 'sending'}
          onPress={submit}
          testID={TEST_ID_SUBMIT}
        />
      </View>

      <NordixFeedbackModal
        visible={phase === 'sent'}
        dismissModal={closeOutcome}
        title={getString('success_title')}
        message={getString('success_message')}
        actionText={getString('go_back')}
        actionOnPress={leave}
        linkText={getString(`submit_new_${draft.feedbackType}`)}
        linkOnPress={closeOutcome}
        testID={TEST_ID_CONFIRMATION_MODAL}
      />
      <NordixFeedbackModal
        visible={phase === 'failed' || phase === 'offline'}
        dismissModal={closeOutcome}
        title={getString('error_title')}
        message={
          phase === 'offline'
            ? commonStrings.getString('failure_offline')
            : getString(`error_${draft.feedbackType}`)
        }
        messageStyle={styles.failure}
        actionText={getString('retry')}
        actionOnPress={retry}
        linkText={commonStrings.getString('cancel')}
        linkOnPress={closeOutcome}
        testID={TEST_ID_ERROR_MODAL}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

/**
 * The failure style goes to the error modal alone, whose message is passed it as messageStyle.
 */
const styles = StyleSheet.create({
  form: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  failure: { color: colorTokens.error },
});
