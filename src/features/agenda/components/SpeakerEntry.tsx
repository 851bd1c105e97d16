import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {TagItem} from '@/ui/pickers/TagItem';

/** A speaker on a session's card. */
export function SpeakerEntry({speaker}: {speaker: SpeakerRecord}) {
  useContext(ThemeContext);
  const {speakerid, profileimage, categorytitle, firstname, lastname, company} = speaker;
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.alignCenter, styles.entry]}>
      <View style={[CommonStyles.hideOverflow, styles.photo, BackgroundColor(SKColors.grey100)]}>
        <AppImage
          source={NetworkAPI.getFilePath(profileimage, 100)}
          resizeMode="cover"
          showPlaceholder={false}
          noRetry
          style={styles.fill}
        />
        {categorytitle ? (
          <TagItem
            item={{interestid: speakerid, interest: categorytitle}}
            type="fill"
            fontSize={6}
            numberOfLines={1}
            style={styles.category}
          />
        ) : null}
      </View>
      <View style={styles.texts}>
        <SKTextLabel text={`${firstname} ${lastname}`} fontType="medium" fontSize={SKFontSize.size14} />
        {company ? (
          <SKTextLabel text={company} shouldParse fontSize={SKFontSize.size12} color={SKColors.grey400} />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: {gap: SKMargin.m8},
  photo: {...ImageWidthHeight(38, 57), borderRadius: 5},
  fill: {width: '100%', height: '100%'},
  category: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    margin: 0,
    marginVertical: 0,
    marginEnd: 0,
    paddingHorizontal: 2,
    paddingVertical: 0,
  },
  texts: {flexShrink: 1},
});
