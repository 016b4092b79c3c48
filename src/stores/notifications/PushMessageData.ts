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

export interface DisplayRecord {
  title?: string;
  body?: string;
  image?: string;
  /** The buttons: JSON text of a record whose values are JSON texts. */
  ctas?: string;
  is_open?: string;
  /** When the message was sent, in milliseconds. */
  formattedTime?: number;
}

function parseRecord(text = ''): Record<string, unknown> {
  const record: unknown = JSON.parse(text);
  if (!isObject(record)) throw new TypeError('The text holds no record');
  return record;
}

/** What the message shows. Fails when it can't be read. */
export const displayRecordOf = ({ notification }: Pick<PushMessageData, 'notification'>): DisplayRecord =>
  parseRecord(notification);

/** Where a tap leads; "" is nowhere. Fails when that can't be read. */
export function routingOf({ activity_params }: Pick<PushMessageData, 'activity_params'>): {
  activity: string;
  params: Record<string, unknown>;
} {
  const { activity, params } = parseRecord(activity_params);
  return { activity: String(activity ?? '').toLowerCase(), params: isObject(params) ? params : {} };
}
