import {Common} from '@/core/common/Common';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {type CommonScreens} from '@/core/navigation/routes';
import {type WebPageRecord} from '@/core/records/contentRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {buildValue} from '@/platform/buildConfig';

type Source = CommonScreens['Weblink']['source'];

/** Some events want to know in every address who opens the page. */
function addPerson(address: string, {email, firstname, lastname}: UserRecord): string {
  const [emailPart, firstPart, lastPart] = [email, firstname, lastname].map(value => encodeURIComponent(value ?? ''));
  const person = `?email=${emailPart}&firstname=${firstPart}&lastname=${lastPart}&`;
  return address.includes('?') ? address.replace('?', () => person) : address + person;
}

/** Puts the user's answers in the place of the names that the address holds for them. */
function fillAnswers(address: string, names: string[], user: UserRecord | undefined): string {
  return names.reduce((filled, name) => {
    const value = user?.form_responses?.find(field => field.name === name)?.value ?? '';
    return filled.replace(name, () => encodeURIComponent(String(value)));
  }, address);
}

function personalAddress(address: string, user: UserRecord | undefined): string {
  const names = (buildValue('WEB_REPLACER_FROM_PROFILE') ?? '').split(',').filter(name => name.trim());
  const withPerson = user && buildValue('APPEND_EMAIL_IN_WEBVIEW') ? addPerson(address, user) : address;
  return fillAnswers(withPerson, names, user);
}

/** The page that the event defines for one of its tabs. */
export function tabSource({websiteurl, htmlcontent}: WebPageRecord): Source {
  if (websiteurl?.trim()) return {uri: websiteurl};
  return htmlcontent?.trim() ? {html: htmlcontent} : undefined;
}

/** What the web view loads for a source. */
export function webSource(source: Source, user: UserRecord | undefined): Source {
  if (!source || ('uri' in source && !source.uri.trim())) return undefined;
  if ('uri' in source) return {...source, uri: Common.withScheme(personalAddress(source.uri, user))};
  const {html, baseUrl = `${SERVER_URLS.api}webview?d=${encodeURI(html)}`} = source;
  return {html, baseUrl};
}

/** Only the page that sign-in itself opens may say who the user is. */
export function isSignOnPage(source: Source): boolean {
  return source !== undefined && 'uri' in source && source.uri.startsWith(`${SERVER_URLS.api}sso/`);
}
