/*
 * Lists the organiser's tools as bordered buttons, each of which opens its own screen. The entries
 * come from useAdminTools, and with none of them the whole block, heading included, is left out.
 */
import {StyleSheet, View} from 'react-native';

import {useAdminTools} from '@/app/menu/useAdminTools';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** Leads to the organiser's tools. */
export function AdminActions() {
  // The cast at the call to navigate only satisfies the route types. The screen opened is the
  // tool's own, whatever name the cast carries.
  const {navigate} = useRootNavigation();
  // The screen also serves as the key of its button, so two tools must not share one.
  const tools = useAdminTools();
  // The return stands after both hooks, since hooks have to run in the same order on every render.
  if (tools.length === 0) return null;

  return (
    <View style={styles.tools}>
      <SKTextLabel text={LanguageText.dynamic.kAdminTool} fontType="medium" accessibilityRole="header" />
      {tools.map(({label, icon, screen}) => (
        <CustomButton
          key={screen}
          onPress={() => navigate(screen as 'AttendeeCheckin')}
          style={[CommonStyles.row, styles.tool, BackgroundColor(), BorderColor()]}
        >
          <SKIcon icon={icon} size={SKFontSize.size20} color={SKColors.theme} />
          <SKTextLabel text={label} numberOfLines={2} style={CommonStyles.flexOne} />
          <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={SKColors.grey300} />
        </CustomButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tools: {gap: SKMargin.m8, marginBottom: SKMargin.m24},
  tool: {minHeight: 56, paddingHorizontal: SKMargin.m16, gap: SKMargin.m12, borderWidth: 1, borderRadius: 8},
});
