import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {SignInSteps} from './components/SignInSteps';

/** Signs a registered attendee into one event. A link that comes meanwhile begins anew with what it brings. */
export function Signin() {
  const {params} = useRoute<ScreenRoute<'SignIn'>>();
  const {event, credentials} = params;
  return <SignInSteps key={[event.eventid, credentials?.email, credentials?.passcode].join()} {...params} />;
}
