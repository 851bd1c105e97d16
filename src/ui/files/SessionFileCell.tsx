/*
 * Shows a document as a row and decides what a touch does with it. A caller's `onPress` comes
 * first, then a local file opens directly, and anything else goes through `useStoredFile`, which
 * downloads where needed and opens the result. The status from that hook also drives the row: a
 * spinner that blocks further touches while loading, a tick once stored, a download sign
 * otherwise.
 */
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {Spinner} from '@/core/ui/Spinner';
import {useStoredFile} from './useStoredFile';

type SessionFileCellProps = {
  /** A path on the server, or the address of a local file that is not uploaded yet. */
  filename: string;
  /** Of a picked file, whose address on the device says nothing. */
  name?: string;
  /** With both, a download is noted for the screen and its item. */
  screen?: string;
  /**
   * An id of 0 counts as none, and nothing is noted.
   */
  associatedid?: number;
  /** Takes the place of downloading and opening. */
  onPress?: (filename: string) => void;
  showDelete?: boolean;
  /**
   * Gets the same `filename` as was passed in. The row deletes nothing itself and stays until its
   * owner takes it away.
   */
  onDelete?: (filename: string) => void;
  showdivider?: boolean;
  style?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
  /**
   * Reaches both the status icon and the trash icon, where it comes after the grey and can
   * override it.
   */
  iconStyle?: StyleProp<TextStyle>;
};

/** A document: the first touch loads it, and every touch opens it. */
export function SessionFileCell({
  filename,
  name = Common.getCleanfileName(filename),
  screen,
  associatedid,
  onPress,
  showDelete = false,
  onDelete,
  showdivider = false,
  style,
  txtStyle,
  iconStyle,
}: SessionFileCellProps) {
  const {logEvent} = useAppAnalytics(screen);
  const {status, open} = useStoredFile(filename);
  // Decided by the prefix alone. A local file gets no status icon, since there is nothing to
  // download.
  const isLocal = filename.startsWith('file://');
  const isStored = status === 'stored';
  const {kKioskInternetIssue, kUnableToOpen, kDeleteText} = LanguageText.dynamic;

  const load = async () => {
    // Noted before the attempt and only while the file is not stored: opening it again later adds
    // no event, but another try after a failure does.
    if (!isStored && screen && associatedid) {
      logEvent({searchtext: filename, type: 'document_download', id: associatedid});
    }
    // `open` also gives true when the row has got another document meanwhile, so a late failure of
    // the former one raises no toast under the new name.
    if (await open()) return;
    // Read after the attempt, so the message goes by the connection as known at the failure and
    // not at the touch.
    const {isConnected} = NetworkAPI.userAccess;
    SKToastMsg.showToast({title: name, subtitle: isConnected ? kUnableToOpen : kKioskInternetIssue});
  };
  // With `onPress` given, even a local file is left to the caller, and no download is noted.
  const press = () => {
    if (onPress) onPress(filename);
    else void (isLocal ? NavigationUtil.openFile(filename, name) : load());
  };

  // Disabling the row while it loads keeps a second touch from starting the same download again.
  return (
    <CustomButton
      disabled={status === 'loading'}
      accessibilityLabel={name}
      onPress={press}
      style={[CommonStyles.row, styles.row, showdivider && [styles.divider, BorderColor(SKColors.grey100)], style]}
    >
      <AppImage source={Common.fileImageType(filename)} isAsset style={styles.kind} />
      <SKTextLabel
        text={name}
        fontSize={SKFontSize.size14}
        color={SKColors.grey700}
        numberOfLines={1}
        style={[CommonStyles.flexOne, txtStyle]}
      />
      {status === 'loading' ? (
        <Spinner size={20} />
      ) : (
        !isLocal && (
          <SKIcon
            icon={isStored ? SKIconType.tick : SKIconType.download}
            size={SKFontSize.size20}
            color={isStored ? SKColors.green200 : SKColors.grey300}
            style={iconStyle}
          />
        )
      )}
      {showDelete && (
        <SKButton
          type="text"
          icon={SKIconType.trash}
          iconSize={SKFontSize.size20}
          iconStyle={[TextColor(SKColors.grey300), iconStyle]}
          accessibilityLabel={`${kDeleteText} ${name}`}
          hitSlop={12}
          onPress={() => onDelete?.(filename)}
          style={styles.delete}
        />
      )}
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, padding: SKMargin.m12},
  divider: {borderBottomWidth: 1},
  kind: {width: 24, height: 24},
  delete: {height: 'auto', marginStart: SKMargin.m8},
});
