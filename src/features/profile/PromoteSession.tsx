/*
 * Draws one card per session template for the speaker linked to the user and a single chosen
 * session. The speaker and the sessions come from the store by the same speaker id; the choice is
 * local state and is lost when the screen closes.
 */
import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {selSpeakerById, selSpeakerSession} from '@/state/appOther/appOtherSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {PickerField} from '@/ui/pickers/PickerField';
import {CardList} from './components/CardList';
import {SessionCard} from './components/SessionCard';
import {sessionCardTemplates} from './promotionCards';

/** Cards with which a speaker invites to a session. */
export function PromoteSession() {
  const speakerid = useAppSelector(state => selUserInfo(state)?.speakeridfk) ?? 0;
  const speaker = useAppSelector(state => selSpeakerById(state, {id: speakerid}));
  const sessions = useAppSelector(state => selSpeakerSession(state, {speakerid}));
  const [chosen, setChosen] = useState(0);
  // The choice is a place, not an id, so a list that shrinks can leave it behind: with place 3 and
  // two sessions left, at(3) is undefined and the first session is taken. An empty list gives
  // undefined, and then no cards are drawn.
  const session = sessions.at(chosen) ?? sessions.at(0);
  const {kPromoteSessionDesc, kSelectSession} = LanguageText.dynamic;

  return (
    <CardList
      text={kPromoteSessionDesc}
      choice={
        sessions.length > 1 && (
          <PickerField
            title={kSelectSession}
            entries={sessions.map(({title}) => title)}
            selected={session ? sessions.indexOf(session) : 0}
            onChoose={setChosen}
            style={CommonStyles.marginTopDouble}
          />
        )
      }
    >
      {side =>
        speaker &&
        session &&
        Object.keys(sessionCardTemplates).map(number => (
          <SessionCard key={number} number={Number(number)} side={side} speaker={speaker} session={session} />
        ))
      }
    </CardList>
  );
}
