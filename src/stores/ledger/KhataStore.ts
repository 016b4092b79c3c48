import { callAPIs } from '@/api/callAPIs';
import { path } from '@/api/endpoint';
import { getKhataTransactions } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { frontOf } from '@/core/stores/frontOf';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { CustomerChoice } from './CustomerChoice';
import { EntryForm } from './EntryForm';

function createParts() {
  const frame = new ErrorFrame(null);
  const entryForm = new EntryForm();
  return { frame, entryForm, choice: new CustomerChoice(frame, entryForm) };
}

/** The work on the ledger: a customer is chosen, and entries are written for him or her. */
export class KhataStore extends frontOf<ReturnType<typeof createParts>>() {
  /** The page of entries that `getKhataTransactions` asks for. */
  limit = 50;
  offset = 0;

  constructor() {
    super(createParts());
  }

  /** The page frame calls it when a screen opens. The way leads over several screens: nothing begins anew. */
  resetValues(): void {}

  /** Asks whether the ledger can be read. */
  async getKhataTransactions(): Promise<void> {
    this.clearError();
    this.isLoading = true;
    const result = await whileSignedIn(callAPIs(getKhataTransactions(path`limit=${this.limit}&offset=${this.offset}`)));
    if (!result) return;
    this.isLoading = false;
    if (result.status === STATUS.SUCCESS) return;
    this.customers = [];
    this.showError(errorTypes.SOMETHING_WENT_WRONG);
  }
}
