/*
 * Draws the event's description under a header, at eight lines with a toggle for the rest, and
 * draws nothing if there is no text.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {useAppSelector} from '@/state/hooks';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {OverviewHeader} from './OverviewHeader';
import {Panel} from './Panel';

/** What the event says about itself. */
export function OverviewAbout() {
  const text = useAppSelector(state => state.appEvent.eventInfo?.eventdescription);
  // Returns before the header too, so that no title stands above an empty panel.
  if (!Common.isHavingContent(text)) return null;
  return (
    <>
      <OverviewHeader text={LanguageText.dynamic.kAbout} />
      <Panel style={CommonStyles.paddingStandard}>
        <SKTextViewMore text={text} shouldParse fontSize={SKFontSize.size14} numberOfLines={8} allowToggle />
      </Panel>
    </>
  );
}
