import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector, type SKTextDetectorProps} from '@/core/ui/SKTextDetector';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {useAppSelector} from '@/state/hooks';

type ProfileJobtitleProps = Omit<SKTextDetectorProps, 'text'> & {
  jobtitle?: string;
  institution?: string;
  /** The directory's entry of this user takes the place of the two texts. */
  appuserid?: number;
  /** Puts the company on a line of its own, in the colour of the job title. */
  useNewLine?: boolean;
};

/** What a user does and where. */
export function ProfileJobtitle({
  appuserid,
  useNewLine = false,
  color = SKColors.grey400,
  fontSize = SKFontSize.size12,
  ...props
}: ProfileJobtitleProps) {
  const attendee = useAppSelector(selAttendeeById(appuserid));
  const {jobtitle: givenJobtitle, institution: givenInstitution, ...label} = props;
  const {jobtitle, institution} = attendee ?? {jobtitle: givenJobtitle, institution: givenInstitution};
  const hasJobtitle = Common.isHavingContent(jobtitle);
  const hasInstitution = Common.isHavingContent(institution);
  if (!hasJobtitle && !hasInstitution) return null;

  const joint = useNewLine ? '\n' : ` ${LanguageText.dynamic.kAt} `;
  // Parsed before the company joins it, which would be lost behind the last language.
  const start = hasJobtitle ? Common.parseCurrentLanguageContent(`${jobtitle}`).trim() : '';
  return (
    <SKTextDetector
      text={start && hasInstitution ? start + joint : start}
      selectable={false}
      color={color}
      fontSize={fontSize}
      style={styles.line}
      {...label}
    >
      {hasInstitution && (
        <SKTextDetector
          text={institution}
          shouldParse
          selectable={false}
          color={useNewLine ? color : SKColors.theme}
          fontSize={fontSize}
        />
      )}
    </SKTextDetector>
  );
}

const styles = StyleSheet.create({line: {flexGrow: 1, flexShrink: 1, marginTop: SKMargin.m4}});
