import { observableRef } from 'mobx';
import { flag, json, record } from '../describe';
import { forgetOnLogout } from '../session/accountData';
import type { ModalContent } from '../session/ModalContent';
import { observeFields } from './observeFields';

const hiredPlanFlags = json(record({}, { is_hired_plan_applicable: flag, is_hired_plan_bought: flag }));

/** What the whole app shares. */
class RootStore {
  isHiredPlanApplicable = false;
  isHiredPlanBought = false;
  /** Unread messages of the support chat. */
  count: number | undefined = undefined;
  showChatTooltip = false;
  restrictUserModalContent: ModalContent | null = null;

  constructor() {
    observeFields(this, { restrictUserModalContent: observableRef });
  }

  setRestrictUserModalContent(content: ModalContent | null): void {
    this.restrictUserModalContent = content;
  }

  /** Takes the hired-plan flags from a configuration's JSON text, unless the way leads out of the account. */
  handleHirePlan(configText: string | null, params?: { fromLogout?: boolean }): void {
    const config = configText ? hiredPlanFlags(configText) : null;
    if (!config || params?.fromLogout) return;
    this.isHiredPlanApplicable = Boolean(config.is_hired_plan_applicable);
    this.isHiredPlanBought = Boolean(config.is_hired_plan_bought);
  }
}

/** The one root store, for screens and for everything that is none. It stays the same object for the whole run. */
export const _rootStore = new RootStore();

forgetOnLogout(() => void Object.assign(_rootStore, new RootStore()));
