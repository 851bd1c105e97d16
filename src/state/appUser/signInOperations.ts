import {Common} from '@/core/common/Common';
import {API_ERROR_CODES, APP_CONFIGS} from '@/core/constants/appConstants';
import {APP_REGEXS} from '@/core/constants/regexs';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType, type RequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type EventRecord, type EventRow} from '@/core/records/eventRecords';
import {type SignInReplyRecord, type UserRecord, type UserRow} from '@/core/records/userRecords';
import {askFirst} from '@/core/ui/askFirst';
import {showAlert} from '@/core/ui/showAlert';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {clearCookies} from '@/platform/cookies';
import {createOperation} from '@/state/createOperation';
import {appuserDictionary} from '@/state/dictionaries/appuserDictionary';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';
import {exitFromEvent, finishExit, isLeaving} from '@/state/exit/exitFromEvent';
import {readTable, required} from '@/state/requests';
import {type AppDispatch} from '@/state/store';
import {type SignInResult} from './appUserSlice';
import {type DeviceRows, findDevice, registerDevice} from './deviceRegistration';

/** A session younger than four whole days is not renewed. */
const RENEW_AFTER_DAYS = 3;

/** The event is not set up while a renewal runs, so one must not hang for long. */
const RENEWAL_LIMIT_MS = 30_000;

/** The busy layer covers the whole app while somebody signs in. */
const BUSY_LIMIT_MS = 20_000;

/** Enters an event. Takes an event row of the back end, or a record already made of one. */
export const updateEventInfo = createOperation(
  'updateEventInfo',
  (event: EventRow | EventRecord, {getState}): {splash: boolean; event: EventRecord} => ({
    splash: !getState().appEvent.insideEvent,
    event: 'imgpaths' in event ? (event as EventRecord) : eventDictionary(event),
  }),
);

function endSession(dispatch: AppDispatch): never {
  void dispatch(exitFromEvent({isRefused: true}));
  SKToastMsg.showToast({title: LanguageText.dynamic.kSessionExpired});
  throw new Error();
}

/** Renews the session when it is due, or at once with `force`. The message "CONTINUE" says that there was nothing to do. */
export const refreshToken = createOperation(
  'appUser/refreshToken',
  async ({force}: {force?: boolean}, {getState, dispatch}): Promise<string> => {
    const {appUser, appEvent} = getState();
    const isLoginMandatory = appEvent.eventInfo?.settings?.isloginmandatory;
    if (!appUser.isLoggedIn) {
      if (isLoginMandatory) endSession(dispatch);
      throw new Error('CONTINUE');
    }
    if (!appUser.userInfo?.session_token) {
      if (isLoginMandatory) endSession(dispatch);
      throw new Error();
    }
    const days = Math.floor((Date.now() / 1000 - appUser.refreshTokenTimestamp) / 86400);
    if (!force && days <= RENEW_AFTER_DAYS) throw new Error('CONTINUE');

    NetworkAPI.userAccess.isConnected = true;
    const reply = await NetworkAPI.request<{session_token?: string}>(
      kHttpMethod.PUT,
      kRequestType.USER,
      {session: null},
      {},
      'none',
      {limitMs: RENEWAL_LIMIT_MS},
    );
    const failure = NetworkAPI.getErrorFromResponse(reply);
    const code = typeof failure === 'object' ? failure.code : undefined;
    const isRefused = code === API_ERROR_CODES.ACCESS_TOKEN_EXPIRED || code === API_ERROR_CODES.NEED_AUTHENTICATION;
    if (isRefused) endSession(dispatch);
    if ('session_token' in reply && reply.session_token) return reply.session_token;
    throw new Error();
  },
  // A session that is being given up needs no renewal, and its refusal no second message.
  {condition: (_arg, {getState}) => !getState().appUser.refreshingToken && !isLeaving(), outlivesStay: true},
);

async function _allowLogin(email: string, allowmultiplelogin?: boolean): Promise<{allow: boolean; err: string}> {
  if (allowmultiplelogin) return {allow: true, err: ''};
  const reply = await findDevice(is('email', email), 'full');
  if ('error' in reply && reply.error) return {allow: false, err: LanguageText.dynamic.kSomethingWentWrongMsg};
  const device = (reply as DeviceRows).resource?.[0]?.logindeviceid;
  const allow = !device || device === APP_CONFIGS.fingerprint;
  return {allow, err: allow ? '' : LanguageText.dynamic.kLogoutOther};
}

/** Why there is no answer. A missing network or a failing server says nothing about an address or a passcode. */
function failureText(reply: object): string | undefined {
  const failure = NetworkAPI.getErrorFromResponse(reply);
  if (!failure) return undefined;
  const {kNoInternetMsg, kSomethingWentWrongMsg} = LanguageText.dynamic;
  return failure === API_ERROR_CODES.NO_INTERNET ? kNoInternetMsg : kSomethingWentWrongMsg;
}

type VerifiedReply = SignInReplyRecord & {token: {session_token?: string}; user: UserRow};

function isVerified(reply: SignInReplyRecord): reply is VerifiedReply {
  return Boolean(reply.token && reply.isverified && reply.user);
}

async function completeSignIn(
  {token, user, eventdetails}: VerifiedReply,
  email: string | undefined,
  dispatch: AppDispatch,
): Promise<UserRecord> {
  await registerDevice(user.appuserid, email);
  // Only now, together with the user: an event that asks for a sign-in throws everybody else out.
  if (eventdetails?.length) await dispatch(updateEventInfo(eventdetails[0]));
  return {...appuserDictionary(user), session_token: token.session_token};
}

const askToSignIn = (service: RequestType, fields: object, hud: 'full' | 'none') =>
  NetworkAPI.request(kHttpMethod.POST, service, {}, fields, hud, {
    limitMs: BUSY_LIMIT_MS,
  }) as Promise<SignInReplyRecord>;

const askByEmail = (fields: {email: string; apcode?: string}) =>
  askToSignIn(kRequestType.MAGICEMAIL, {...fields, source: 'peer'}, 'full');

export type EmailSignIn = {
  email: string;
  allowmultiplelogin?: boolean;
  istermchecked?: boolean;
  apcode?: string;
  allow_phone?: boolean;
  supportenabled?: boolean;
};

/** Signs in with an address or phone number. Ends with the token of the passcode step, or the signed-in user. */
export const loginUserWithEmail = createOperation(
  'appUser/loginUserWithEmail',
  async (options: EmailSignIn, {dispatch}): Promise<SignInResult> => {
    const {allowmultiplelogin, istermchecked, apcode, allow_phone, supportenabled} = options;
    const email = options.email.trim();
    const texts = LanguageText.dynamic;

    const signIn = async (): Promise<SignInResult | string> => {
      if (istermchecked === false) return texts.kErrorTerms;
      const isAddress = Common.isValidEmail(email) || (allow_phone && APP_REGEXS.phoneStrict.test(email));
      if (!isAddress) return texts.kInvalidEmail;

      const {allow, err} = await _allowLogin(email, allowmultiplelogin);
      if (!allow) {
        askFirst({title: texts.kWarningText, subtitle: err, primary: texts.kContinueText}, () =>
          dispatch(loginUserWithEmail({...options, email, allowmultiplelogin: true})),
        );
        return '';
      }
      const reply = await askByEmail({email, apcode});
      if (isVerified(reply)) return completeSignIn(reply, email, dispatch);
      return reply.token
        ? {emailToken: reply.token as string}
        : (failureText(reply) ?? Common.getErrorMessageForLoginErrorCode(reply.errorcode));
    };

    const result = await signIn();
    if (typeof result === 'object') return result;
    if (result) {
      const onPress = (button: string) => {
        if (button === 'secondary') NavigationUtil.navigate('Common', {screen: 'SupportChat'});
      };
      const secondary = supportenabled ? texts.kSupport : undefined;
      showAlert({title: result, primary: texts.kTryAgain, secondary, onPress}, true);
    }
    throw new Error(result);
  },
);

/** Shares its type with `loginUserWithEmail`, so that the new token takes the place of the old one. */
export const resendOTP = createOperation(
  'appUser/loginUserWithEmail',
  async ({email}: {email: string}): Promise<SignInResult> => {
    const reply = await askByEmail({email});
    if (reply.token) return {emailToken: reply.token as string};
    const message = failureText(reply) ?? Common.getErrorMessageForLoginErrorCode(reply.errorcode);
    SKToastMsg.showToast({title: message, type: 'error'});
    throw new Error(message);
  },
);

export const loginUserWithPassword = createOperation(
  'appUser/loginUserWithPassword',
  async ({email, passcode, token}: {email: string; passcode: string; token: string}, {dispatch}) => {
    const texts = LanguageText.dynamic;
    let message = texts.kEnterPasscode;
    if (Common.isHavingContent(passcode)) {
      const reply = await askToSignIn(kRequestType.VERIFYTOKEN, {token, passcode}, 'full');
      if (isVerified(reply)) return completeSignIn(reply, email, dispatch);
      const refusal = reply.errorcode && Common.getErrorMessageForLoginErrorCode(reply.errorcode);
      // An empty reply says nothing about the passcode.
      const verdict = 'isverified' in reply ? texts.kInvalidPasscode : texts.kSomethingWentWrongMsg;
      message = refusal || (failureText(reply) ?? verdict);
    }
    SKToastMsg.showToast({title: message, type: 'error'});
    throw new Error(message);
  },
);

/** Signs in with the token of a link. Failures are silent. */
export const loginUserWithToken = createOperation(
  'appUser/loginUserWithToken',
  async ({emailtoken, email}: {emailtoken: string; email: string}, {dispatch}) => {
    if (!emailtoken || NetworkAPI.userAccess.sessionToken) throw new Error();
    const reply = await askToSignIn(kRequestType.VERIFYTOKEN, {token: emailtoken, autologin: '1'}, 'none');
    if (!isVerified(reply)) throw new Error();
    return completeSignIn(reply, email, dispatch);
  },
);

/** Takes the message of the single sign-on page. A page must not replace the session of a signed-in user. */
export const loginUserWithSSO = createOperation(
  'appUser/loginUserWithSSO',
  async ({value}: {value: {error?: unknown; token?: SignInReplyRecord}}, {dispatch}): Promise<SignInResult> => {
    await clearCookies();
    let message = '';
    if (value.error) {
      message = LanguageText.dynamic.kSSOError;
    } else if (value.token) {
      const reply = value.token;
      if (isVerified(reply)) return completeSignIn(reply, reply.user.email as string | undefined, dispatch);
      if (reply.token) return {emailToken: reply.token as string};
      message = Common.getErrorMessageForLoginErrorCode(reply.errorcode);
    }
    if (message) showAlert({title: message, primary: LanguageText.dynamic.kTryAgain}, true);
    throw new Error(message);
  },
  {condition: (_arg, {getState}) => !getState().appUser.isLoggedIn},
);

/** Takes the signed-in user out of the present event and into another of theirs. */
export const switchUserToEvent = createOperation(
  'appUser/switchUserToEvent',
  async ({event, email}: {event: EventRow | EventRecord; email: string}, {dispatch}): Promise<UserRecord> => {
    const {eventid} = event;
    const filter = allOf(is('email', email), is('eventid', eventid));
    const rows = await readTable<UserRow>(
      ApiResourcesT.appuser,
      {fields: '*', include_token: true, filter, eventid},
      'full',
      {limitMs: BUSY_LIMIT_MS},
    );
    const row = rows?.[0];
    if (!row) throw new Error();

    const user = appuserDictionary(row);
    await dispatch(exitFromEvent({next: {event, user}}));
    await dispatch(updateEventInfo(event));
    return user;
  },
  {outlivesStay: true},
);

/** Does the rest of an exit during which the app ended. Shares its type with the operation that such a user was in. */
export const finishLeaving = createOperation(
  'appUser/switchUserToEvent',
  async (_arg: void, {dispatch}): Promise<UserRecord> => {
    const {event, user} = required(await finishExit());
    await dispatch(updateEventInfo(event));
    return user;
  },
  {outlivesStay: true},
);
