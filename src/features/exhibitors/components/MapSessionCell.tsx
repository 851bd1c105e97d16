/*
 * Fills the common MapCell with a session: its start as a date icon, its title, and its hours as
 * the details. The hours are worked out in a popup too, where MapCell shows the kind instead,
 * because a hook cannot be skipped.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SessionDateIcon} from '@/features/agenda/components/SessionDateIcon';
import {useSessionTimes} from '@/features/agenda/useSessionTimes';
import {MapCell, type MapCellProps} from './MapCell';

export function MapSessionCell({session, ...cell}: MapCellProps & {session: SessionRecord}) {
  const {hours} = useSessionTimes(session, session.starttime);
  return (
    <MapCell
      {...cell}
      picture={<SessionDateIcon datetime={session.starttime} />}
      name={session.title}
      kind={LanguageText.dynamic.kSessionText}
      details={<SKTextLabel text={hours} fontSize={SKFontSize.size14} />}
    />
  );
}
