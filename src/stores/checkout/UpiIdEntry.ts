import { callAPIs } from '@/api/callAPIs';
import { type PaymentsConfig, verifyVpa } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { observeFields } from '@/core/stores/observeFields';
import { isValidUPIDFormat } from '@/core/utility/values';

type Handles = Pick<PaymentsConfig, 'disabled_upi_handles' | 'warn_disabled_upi_handles'>;

/** The UPI id that is typed into the UPI sheet. It is created anew each time the sheet opens. */
export class UpiIdEntry {
  id: string;
  /** The service has answered that the id doesn't exist. */
  isInvalid = false;
  isVerifying = false;
  readonly #handles: Handles;
  #isOpen = true;

  constructor(savedId: string, handles: Handles) {
    this.id = savedId;
    this.#handles = handles;
    observeFields(this);
  }

  type(id: string): void {
    this.id = id.trim();
    this.isInvalid = false;
  }

  /** Whether the bank of this id has an outage. The part after the "@" names the bank. */
  get isBlocked(): boolean {
    const handle = this.id.slice(this.id.indexOf('@') + 1);
    return this.id.includes('@') && (this.#handles.disabled_upi_handles ?? []).some((one) => handle.includes(one));
  }

  get warnedHandles(): string[] {
    const { disabled_upi_handles = [], warn_disabled_upi_handles = [] } = this.#handles;
    return disabled_upi_handles.filter((handle) => warn_disabled_upi_handles.includes(handle));
  }

  get isUsable(): boolean {
    return isValidUPIDFormat(this.id) && !this.isBlocked && !this.isInvalid;
  }

  /**
   * Checks whether the id exists, and yields it if it can be paid with. A failed request doesn't stop the payment,
   * which will itself tell whether the id exists. Yields undefined if the sheet has been closed in the meantime.
   */
  async verify(): Promise<string | undefined> {
    const { id } = this;
    if (!this.isUsable || this.isVerifying) return undefined;
    this.isVerifying = true;
    const answer = await callAPIs(verifyVpa(id));
    this.isVerifying = false;
    if (!this.#isOpen) return undefined;
    if (answer.status === STATUS.ERROR || answer.data.status === 'VALID') return id;
    if (id === this.id) this.isInvalid = true;
    return undefined;
  }

  close(): void {
    this.#isOpen = false;
  }
}
