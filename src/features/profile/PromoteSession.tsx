import {useState} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {selSpeakerById, selSpeakerSession} from '@/state/appOther/appOtherSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {showPicker} from '@/ui/pickers/showPicker';
import {CardList} from './components/CardList';
import {SessionCard} from './components/SessionCard';
import {sessionCardTemplates} from './promotionCards';

/** Cards with which a speaker invites to a session. */
export function PromoteSession() {
  const speakerid = useAppSelector(state => selUserInfo(state)?.speakeridfk) ?? 0;
  const speaker = useAppSelector(state => selSpeakerById(state, {id: speakerid}));
  const sessions = useAppSelector(state => selSpeakerSession(state, {speakerid}));
  const [chosen, setChosen] = useState(0);
  const session = sessions.at(chosen) ?? sessions.at(0);
  const {kPromoteSessionDesc, kSelectSession} = LanguageText.dynamic;

  const choose = () =>
    showPicker({
      title: kSelectSession,
      data: sessions.map(({title}, id) => ({id, title})),
      onSelect: id => setChosen(id),
    });
  return (
    <CardList
      text={kPromoteSessionDesc}
      choice={
        sessions.length > 1 && (
          <SKTextInput
            type="dropdown"
            title={kSelectSession}
            value={Common.parseCurrentLanguageContent(session?.title)}
            onFocus={choose}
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
