import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import { IcoDoneWhite, IcoWifiOffWhite } from '#ui/icons';
import { RivuzeCard } from '#ui/layout';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { type Toast, toastApi, ToastOutlet } from '#ui/toasts';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { Example, Section } from '../parts';

function sample(text: string, rest: Partial<Toast> = {}): Toast {
  return { toastID: 'sample', toastCategory: 'gallery', toastType: 'default', text, ...rest };
}

const PLAIN = sample('Your band is syncing');
const SUCCESS = sample('Meal plan saved', { toastType: 'success', icon: IcoDoneWhite });
const ERROR = sample("You're offline", { toastType: 'error', icon: IcoWifiOffWhite });

const showPlan = () => toastApi.showToast(sample('This would open the plan'));
const WITH_ACTION = {
  ...SUCCESS,
  touchableConfiguration: { touchableText: 'See plan', onPress: showPlan },
};
const LONG = {
  ...SUCCESS,
  text: 'Added to your plan: roasted vegetables with chickpeas and lemon',
  touchableConfiguration: { touchableText: 'See the whole week', onPress: showPlan },
};

function Raise({ title, toasts }: { title: string; toasts: Toast[] }) {
  const raise = () => toasts.forEach((toast) => toastApi.showToast(toast));
  return <RivuzeSecondaryButton size="medium" title={title} onPress={raise} />;
}

export default function Toasts() {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  return (
    <>
      <Section title="toastApi" note="A toast stays four seconds, with an action six.">
        <Example label="A message">
          <Raise title="Plain" toasts={[PLAIN]} />
          <Raise title="Success" toasts={[SUCCESS]} />
          <Raise title="Error" toasts={[ERROR]} />
          <Raise title="Three at once" toasts={[PLAIN, SUCCESS, ERROR]} />
        </Example>
        <Example label="With a link">
          <Raise title="With an action" toasts={[WITH_ACTION]} />
          <Raise title="With long texts" toasts={[LONG]} />
        </Example>
      </Section>

      <Section title="ToastOutlet" note="In a modal, it takes over from the page.">
        <RivuzeSecondaryButton size="medium" title="Open a modal" onPress={() => setIsOpen(true)} />
        <Modal transparent visible={isOpen} onRequestClose={close}>
          <View style={styles.backdrop}>
            <RivuzeCard style={styles.card}>
              <Raise title="Raise one here" toasts={[PLAIN]} />
              <RivuzeSecondaryButton size="medium" title="Close" onPress={close} />
            </RivuzeCard>
            <ToastOutlet />
          </View>
        </Modal>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: rivuzeColorsV2.core900 },
  card: { gap: rivuzeSpacing.small, margin: rivuzeSpacing.insideGutter },
});
