import { type Described, json, number, record, text } from '@/core/describe';
import { isObject } from '@/core/utility/values';

/** The text fields of a push message; the phone keeps them as the notification history. */
export interface PushMessageData {
  notif_ref?: string;
  /** A `DisplayRecord` as JSON text. */
  notification?: string;
  /** Where a tap leads, as JSON text. */
  activity_params?: string;
  /** Signs in whom the message is for. Empty, it is for people without an account. */
  user_hash?: string;
  [other: string]: string | undefined;
}

const displayRecord = json(
  record(
    {},
    {
      title: text,
      body: text,
      image: text,
      /** The buttons: JSON text of a record whose values are JSON texts. */
      ctas: text,
      is_open: text,
      /** When the message was sent, in milliseconds. */
      formattedTime: number,
    },
  ),
);
export type DisplayRecord = Described<typeof displayRecord>;

/** What the message shows; nothing when it can't be read. */
export const displayRecordOf = ({ notification }: Pick<PushMessageData, 'notification'>): DisplayRecord | undefined =>
  displayRecord(notification);

function parseRecord(text = ''): Record<string, unknown> {
  const record: unknown = JSON.parse(text);
  if (!isObject(record)) throw new TypeError('The text holds no record');
  return record;
}

/** Where a tap leads; "" is nowhere. Fails when that can't be read. */
export function routingOf({ activity_params }: Pick<PushMessageData, 'activity_params'>): {
  activity: string;
  params: Record<string, unknown>;
} {
  const { activity, params } = parseRecord(activity_params);
  return { activity: String(activity ?? '').toLowerCase(), params: isObject(params) ? params : {} };
}
