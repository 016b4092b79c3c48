import { observableRef } from 'mobx';
import { flag, json, record } from '../describe';
import { forgetOnLogout } from '../session/accountData';
import type { ModalContent } from '../session/ModalContent';
import { observeFields } from './observeFields';

const hiredPlanFlags = json(record({}, { is_hired_plan_applicable: flag, is_hired_plan_bought: flag }));

/** State that the whole app shares. */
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

  /** Sets the hired-plan flags from the JSON text of the account configuration, except after a logout. */
  handleHirePlan(configText: string | null, params?: { fromLogout?: boolean }): void {
    const config = configText ? hiredPlanFlags(configText) : null;
    if (!config || params?.fromLogout) return;
    this.isHiredPlanApplicable = Boolean(config.is_hired_plan_applicable);
    this.isHiredPlanBought = Boolean(config.is_hired_plan_bought);
  }
}

/** The only root store. A logout resets its fields, but keeps the object, so any module can import it. */
export const _rootStore = new RootStore();

forgetOnLogout(() => void Object.assign(_rootStore, new RootStore()));
