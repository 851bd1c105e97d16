/*
 * Draws one entry of the event guide and decides what a press on it does. Links and texts that
 * count as pages open in the web screen, while other entries ask the parent to unfold them. The
 * entry keeps no state of its own: whether it is open follows from the id that the parent passes
 * down. Unfolded, it shows a shortened text or the files of a document.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommonScreens} from '@/core/navigation/routes';
import {type EventGuideRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {SessionFileCell} from '@/ui/files/SessionFileCell';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {guideFiles, guidePage, isGuidePage} from '../guideEntries';

type GuideItemsProps = {
  item: EventGuideRecord;
  /** The id of the entry that is unfolded. */
  expanded: number;
  /** The entry wants to be unfolded, or folded again. */
  onPress: (id: number) => void;
  /** Shows every text on a page of its own. */
  alwaysOpenWeb?: boolean;
};

/** An entry of the event guide. Short texts and documents unfold below it, everything else opens as a page. */
export const GuideItems = memo(function GuideItems({item, expanded, onPress, alwaysOpenWeb = false}: GuideItemsProps) {
  // Stands in for entries without an image of their own.
  const eventIcon = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.icon);
  // The defaults let the parsing and the comparisons below work with strings when a field is
  // undefined.
  const {id, type, title = '', content = '', image} = item;
  // Compared with a single id, so unfolding one entry folds the one that was open before.
  const isOpen = expanded === id;
  const name = Common.parseCurrentLanguageContent(title);

  const openPage = (source: CommonScreens['Weblink']['source']) =>
    NavigationUtil.navigate('Common', {screen: 'Weblink', params: {title: name, source}});
  // The text in the current language is what goes on the page and what `isGuidePage` judges, so
  // the same entry may open as a page in one language and unfold in another.
  const text = Common.parseCurrentLanguageContent(content);
  const openText = () => openPage({html: guidePage(name, text)});
  const press = () => {
    // The order matters. A link takes `content` as it is for its address. Next come the texts that
    // `isGuidePage` picks, then any rich text with content if `alwaysOpenWeb` is set. The rest,
    // such as a short text or a PDF, goes to the parent.
    if (type === 'weblink') openPage({uri: content});
    else if (isGuidePage({...item, content: text}) || (alwaysOpenWeb && type === 'richtext' && content)) openText();
    else onPress(id);
  };

  // The body is mounted only while the entry is open. A rich text without content unfolds to an
  // empty body, and the "view more" of a text opens the same page as a press would for a long one.
  return (
    <View
      style={[
        CommonStyles.marginHorizontal12,
        CommonStyles.marginBottom8,
        CommonStyles.borderRadiusStandard,
        CommonStyles.hideOverflow,
        BackgroundColor(),
      ]}
    >
      <CustomButton
        onPress={press}
        aria-expanded={isOpen}
        style={[CommonStyles.row, CommonStyles.listCell, styles.head]}
      >
        <View style={[CommonStyles.alignCenter, styles.icon]}>
          <CustomIconImage source={image || eventIcon} size={SKFontSize.size20} color={SKColors.theme} />
        </View>
        <SKTextLabel text={title} shouldParse fontType="medium" style={CommonStyles.flexOne} />
        <SKIcon
          icon={isOpen ? SKIconType.chevronDown : SKIconType.chevronRight}
          size={SKFontSize.size12}
          color={SKColors.grey300}
        />
      </CustomButton>
      {isOpen && (
        <View style={styles.body}>
          {type === 'richtext' && content !== '' && (
            <SKTextViewMore
              text={content}
              shouldParse
              dataDetectorType="all"
              fontSize={SKFontSize.size14}
              color={SKColors.grey400}
              onPress={openText}
            />
          )}
          {type === 'pdf' && guideFiles(item).map(file => <SessionFileCell key={file} filename={file} showdivider />)}
        </View>
      )}
    </View>
  );
});

/** Icons are as wide as their drawing. */
const ICON = 26;

/**
 * The body starts where the title does: the cell's margin, the icon and the gap. With margins of
 * 16 and 12 that makes 16 + 26 + 12 = 54, so a change to the gap in `head` has to be made in
 * `body` too.
 */
const styles = StyleSheet.create({
  head: {gap: SKMargin.m12},
  icon: {width: ICON},
  /** In line with the title. */
  body: {paddingStart: SKMargin.m16 + ICON + SKMargin.m12, paddingEnd: SKMargin.m16, paddingBottom: SKMargin.m16},
});
