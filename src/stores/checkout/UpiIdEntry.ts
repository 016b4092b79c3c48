import { callAPIs } from '@/api/callAPIs';
import { type PaymentsConfig, verifyVpa } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { observeFields } from '@/core/stores/observeFields';
import { isValidUPIDFormat } from '@/core/utility/values';

type Handles = Pick<PaymentsConfig, 'disabled_upi_handles' | 'warn_disabled_upi_handles'>;

/** The UPI id that is typed into the UPI sheet, from its opening to its end. */
export class UpiIdEntry {
  id: string;
  /** The service knows no such id. */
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
    this.id = id;
    this.isInvalid = false;
  }

  /** The bank behind the "@" doesn't work at the moment. */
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
   * Yields the id when a payment may ask for it. Without an answer it may: the payment itself will tell. Once the
   * sheet is closed it may not.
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
