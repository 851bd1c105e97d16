import {countryList} from '@/ui/countries/countryList';

type PhoneNumber = {
  /** With its plus sign. */
  code: string;
  number: string;
};

const dialCodes = [...new Set(countryList.map(({dial_code}) => dial_code))].sort((a, b) => b.length - a.length);

/** The parts of a number that begins with a dial code, with or without a blank after it. */
function splitInternational(text: string): PhoneNumber | undefined {
  if (!text.startsWith('+')) return undefined;
  const blank = text.indexOf(' ');
  const code = blank > 0 ? text.slice(0, blank) : dialCodes.find(each => text.startsWith(each));
  return code ? {code, number: text.slice(code.length).trim()} : undefined;
}

/** A number without a dial code of its own gets the field's, and keeps all its digits. */
export function readPhoneNumber(value: string, usualCode?: string): PhoneNumber {
  return splitInternational(value.trim()) ?? {code: usualCode?.trim() || '+1', number: value.trim()};
}

/** How a number is stored: code, blank, number. One that was typed or pasted with a code keeps that. */
export function writePhoneNumber({code, number}: PhoneNumber): string {
  const typed = number.trim();
  if (!typed) return '';
  const whole = splitInternational(typed);
  return whole ? `${whole.code} ${whole.number}`.trim() : typed.startsWith('+') ? typed : `${code} ${typed}`;
}
