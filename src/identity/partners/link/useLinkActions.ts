import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { usePageHandle } from '#core/navigation';
import { ExternalWebContent, onInAppBrowserClosed } from '#native';
import { MetricsTimer } from '#platform/metrics';

import { getKnownPartners, loadPartners, noteLink } from '../client/knownPartners';
import {
  deauthorize,
  getAuthorizationCallbackUrl,
  updateEntitlements,
} from '../client/partnerService';
import type { Partner, PartnerLinkInfo } from '../client/records';
import { thirdPartyMetricsRecorder as metrics } from '../metrics';
import { getString } from '../strings';
import { showErrorToast, showToast } from '../toasts';
import type { EntitlementChoice } from './useEntitlementChoice';

/**
 * Links, saves and unlinks, one at a time. The list below reloads when the person returns to it.
 */
export function useLinkActions(
  partner: Partner,
  { partnerId }: PartnerLinkInfo,
  choice: EntitlementChoice,
) {
  const page = usePageHandle();
  const [isBusy, setIsBusy] = useState(false);
  const [linkTimer] = useState(
    () => new MetricsTimer(`ThirdPartyLinkTime${partner.id}`, 'Latency'),
  );
  const [known] = useState(getKnownPartners);
  const isRunning = useRef(false);
  const names = { partnerName: partner.name };

  /** The client has already logged the failure. */
  function run(action: () => Promise<void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    void action()
      .catch(showErrorToast)
      .then(() => {
        isRunning.current = false;
        setIsBusy(false);
      });
  }

  async function startLink() {
    linkTimer.start();
    const { Location } = await getAuthorizationCallbackUrl(
      partnerId,
      JSON.stringify([...choice.chosen]),
    );
    if (page.isFocused()) ExternalWebContent.launchUrlWithInAppBrowser(Location);
  }

  /**
   * Checks whether there's a link now, as the browser doesn't report the person's decision. If
   * there is none, the switches stay.
   */
  async function checkLink() {
    linkTimer.stop();
    const statuses = await loadPartners().catch(() => undefined);
    if (!statuses) return page.goBack();
    if (!statuses.some((one) => one.isLinked && one.partner.id === partner.id)) return;

    showToast(
      'success',
      'third-party-link-page-started-sharing-toast',
      getString('third_party_started_sharing_with', names),
    );
    page.goBack();
  }

  const onBrowserClosed = useEffectEvent(() => {
    if (linkTimer.isRunning) run(checkLink);
  });
  useEffect(() => onInAppBrowserClosed(() => onBrowserClosed()), []);

  async function save(onSaved?: () => void) {
    const chosen = [...choice.chosen];
    await updateEntitlements(partnerId, chosen);
    noteLink(known, partner.id, { entitlements: chosen.map((entitlement) => ({ entitlement })) });
    choice.markSaved();
    showToast(
      'success',
      'third-party-link-page-saved-toast',
      getString('third_party_changes_saved'),
    );
    onSaved?.();
  }

  async function unlink() {
    metrics.recordCounter('PartnerUnlinkRequest', `UnlinkRequest-${partner.id}`);
    try {
      const { result } = await deauthorize(partnerId);
      if (result !== 'Success') return showErrorToast();
      noteLink(known, partner.id, {
        isLinked: false,
        entitlements: [],
        linkCreatedDate: undefined,
      });
      showToast(
        'success',
        'third-party-link-page-stopped-sharing-toast',
        getString('third_party_stopped_sharing_with', names),
      );
    } catch (failure) {
      // The link may have been removed anyway. The list will show it.
      metrics.recordError('PartnerUnlinkRequest', `UnlinkError-${partner.id}`);
      showErrorToast(failure);
    }
    page.goBack();
  }

  return {
    isBusy,
    link: () => run(startLink),
    save: () => run(save),
    saveAndLeave: () => run(() => save(page.goBack)),
    unlink: () => run(unlink),
  };
}
