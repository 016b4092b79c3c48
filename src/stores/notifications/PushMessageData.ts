import { type Described, json, number, record, text } from '@/core/describe';
import { isObject } from '@/core/utility/values';

/** Data of a push message, all of it as text. The notification history stores it in this form. */
export interface PushMessageData {
  notif_ref?: string;
  /** A `DisplayRecord` as JSON text. */
  notification?: string;
  /** The screen that a tap opens, with its parameters, as JSON text. */
  activity_params?: string;
  /** Signs in the employer that the message is for. Empty if the message is for people without an account. */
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
      /** Buttons, as JSON text of an object whose values are JSON texts themselves. */
      ctas: text,
      is_open: text,
      /** Time of sending, in milliseconds since 1970. */
      formattedTime: number,
    },
  ),
);
export type DisplayRecord = Described<typeof displayRecord>;

/** The visible part of a message. Undefined if its JSON is invalid. */
export const displayRecordOf = ({ notification }: Pick<PushMessageData, 'notification'>): DisplayRecord | undefined =>
  displayRecord(notification);

function parseRecord(text = ''): Record<string, unknown> {
  const record: unknown = JSON.parse(text);
  if (!isObject(record)) throw new TypeError('The text is not a JSON object');
  return record;
}

/** The screen that a tap on the message opens, or "" for none. Throws if the JSON is invalid. */
export function routingOf({ activity_params }: Pick<PushMessageData, 'activity_params'>): {
  activity: string;
  params: Record<string, unknown>;
} {
  const { activity, params } = parseRecord(activity_params);
  return { activity: String(activity ?? '').toLowerCase(), params: isObject(params) ? params : {} };
}
