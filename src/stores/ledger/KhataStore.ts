import { callAPIs } from '@/api/callAPIs';
import { path } from '@/api/endpoint';
import { getKhataTransactions } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { facadeOf } from '@/core/stores/facadeOf';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { CustomerChoice } from './CustomerChoice';
import { EntryForm } from './EntryForm';

function createParts() {
  const frame = new ErrorFrame(null);
  const entryForm = new EntryForm();
  return { frame, entryForm, choice: new CustomerChoice(frame, entryForm) };
}

/** Lets the employer choose a customer, and write entries for that customer into the ledger. */
export class KhataStore extends facadeOf<ReturnType<typeof createParts>>() {
  /** This and `offset` are the page of entries that `getKhataTransactions` loads. */
  limit = 50;
  offset = 0;

  constructor() {
    super(createParts());
  }

  /** The page frame calls this when a screen opens. Nothing is reset, since the work extends over several screens. */
  resetValues(): void {}

  /** Checks whether the ledger can be loaded. */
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
