import { type Described, flag, json, listOf, number, record, text } from '@/core/describe';
import { storageKeys } from '@/core/session/keys';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { createQueue } from '@/platform/queue';
import { secureStorage } from '@/platform/secureStorage';

const savedUpiEntry = record(
  { id: text },
  { is_upi_selected: flag, is_default_selected: flag, /** Its position in the list. */ index: number },
);
/** A UPI id that the employer has paid with. */
export type SavedUpiEntry = Described<typeof savedUpiEntry>;

const savedIds = json(record({ upi_id: listOf(savedUpiEntry) }));
const inTurn = createQueue();

/** The UPI ids that are stored on the phone until the logout. */
export const SavedUpiModel = {
  /** Undefined if there is no list, or if it can't be read. */
  read: (): Promise<SavedUpiEntry[] | undefined> =>
    secureStorage.get(storageKeys.UPI_DATA).then(
      (text) => savedIds(text)?.upi_id,
      () => undefined,
    ),

  /** A failed write is ignored. */
  saveUpiList: (upi_id: SavedUpiEntry[]): Promise<void> =>
    secureStorage.set(storageKeys.UPI_DATA, JSON.stringify({ upi_id })).catch(() => {}),

  /**
   * Adds an id. Calls run one after the other, so that no id is lost. The first id is marked as the default, but only
   * until the next call.
   */
  remember: (id: string): Promise<void> =>
    inTurn(async () => {
      const known = await whileSignedIn(SavedUpiModel.read().then((list) => ({ list })));
      if (!known) return;
      const ids = (known.list ?? []).map((entry) => entry.id);
      const entries = ids.includes(id) ? (known.list ?? []) : [...(known.list ?? []), { id, is_upi_selected: false }];
      const is_default_selected = !known.list;
      await SavedUpiModel.saveUpiList(entries.map((entry, index) => ({ ...entry, is_default_selected, index })));
    }),
};
