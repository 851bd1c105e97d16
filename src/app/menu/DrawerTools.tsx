/*
 * Lists the event tools under their heading, each as a menu row with a trailing arrow; the tool's
 * text is also its React key, so texts must differ within the list.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {DrawerHeading} from './DrawerHeading';
import {DrawerMenuItem} from './DrawerMenuItem';
import {type EventTool} from './useEventTools';

export function DrawerTools({tools}: {tools: EventTool[]}) {
  return (
    <>
      <DrawerHeading text={LanguageText.dynamic.kEventTools} />
      {tools.map(tool => (
        <DrawerMenuItem
          key={tool.text}
          icon={SKIconType.arrowUpRight}
          iconPosition="suffix"
          text={tool.text}
          fontsize={SKFontSize.size14}
          data={tool}
          onPress={openTool}
        />
      ))}
    </>
  );
}

/**
 * The row hands back its `data`, so one function serves every tool.
 */
const openTool = ({open}: EventTool) => open();
