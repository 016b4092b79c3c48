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

/** The UPI ids that the phone remembers until the logout. */
export const SavedUpiModel = {
  /** Nothing when there is no list, or none that can be read. */
  read: (): Promise<SavedUpiEntry[] | undefined> =>
    secureStorage.get(storageKeys.UPI_DATA).then(
      (text) => savedIds(text)?.upi_id,
      () => undefined,
    ),

  /** A write that fails is dropped. */
  saveUpiList: (upi_id: SavedUpiEntry[]): Promise<void> =>
    secureStorage.set(storageKeys.UPI_DATA, JSON.stringify({ upi_id })).catch(() => {}),

  /** One id after the other, so that none is lost. Only the very first is the default. */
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
