/** Columns that say yes or no. The time from which on sessions can be rated is a text, though it can be a number too. */
const FLAGS = new RegExp(
  [
    '^(?:is|allow(?!sessionrating)|show|enable)',
    'waitlistmode$',
    '^restrictstarttime',
    '^checked(?:in|out)$',
    '^(?:rsvp|ticketassociated|featured|surveytaken|chatinvites|supportenabled|bothwayscan|speakerprofileshare)$',
    '^(?:displayfullname|postedbyusernetworking|valid|rating|selected|public|autoconfirm|autoprint)$',
    '^(?:checkin_only|disable_scan|two_sided_badge|fold_at_top|profile_pic_required|print_after_registration)$',
  ].join('|'),
);
const COUNTS = /count$|^total/;

function isNumber(column: string, text: string): boolean {
  // Nearly every text ends here, and a reply can hold a hundred thousand.
  if (text.length > 9 || !(text >= '0' && text < ':')) return false;
  return ((text === '0' || text === '1') && FLAGS.test(column)) || (COUNTS.test(column) && /^\d+$/.test(text));
}

/**
 * Turns flags and counts that came as texts into numbers, in the reply itself: the flag "0" would count as set, and a
 * count would be joined to another in place of added.
 */
export function readNumbers<Reply>(reply: Reply): Reply {
  if (Array.isArray(reply)) {
    for (const item of reply) if (typeof item === 'object') readNumbers(item);
  } else if (typeof reply === 'object' && reply !== null) {
    const row = reply as Record<string, unknown>;
    for (const column in row) {
      const value = row[column];
      if (typeof value === 'object') readNumbers(value);
      else if (typeof value === 'string' && isNumber(column, value)) row[column] = Number(value);
    }
  }
  return reply;
}
