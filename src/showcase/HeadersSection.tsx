/*
 * Shows samples of headers, permission requests and a screen for denied access inside a small
 * navigation stack. Header records go through navBarWithProps, which returns a function that
 * renders the bar, so the bars appear as ordinary content of a card. The loading switch is held
 * twice, in local state for the button's label and in the store through setNavShimmer, and one
 * press sets both.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {ShowcaseCard} from '@/showcase/ShowcaseCard';
import {ShowcaseStack} from '@/showcase/ShowcaseStack';
import {setNavShimmer} from '@/state/appTemp/appTempSlice';
import {useAppDispatch} from '@/state/hooks';
import {type HeaderRecord, navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {type PermissionKind, showPermission} from '@/ui/permissions/showPermission';

const {Cross, Info, List, None, Settings, Share} = NavButtonType;

const headers: HeaderRecord[] = [
  {text: 'Exhibitors'},
  {text: 'Floor plan of the northern harbour and its piers', right: Settings, secondRight: Share, thirdRight: List},
  {
    text: 'Centred',
    textAlign: 'center',
    left: Cross,
    right: <SKButton type="text" text="Save" />,
  },
  {text: 'Title alone', left: None},
];

/**
 * The order here is the order of the buttons in the permissions card. A kind serves both as the
 * label and as the argument of ask, so a new entry needs no other change.
 */
const kinds: PermissionKind[] = ['calendar', 'gallery', 'notification', 'camera', 'audio', 'location'];

async function ask(kind: PermissionKind): Promise<void> {
  const isGranted = await showPermission(kind, true);
  // A result of true for the camera gives the text "camera: true" and the success type; false
  // gives the warning type.
  SKToastMsg.showToast({title: `${kind}: ${isGranted}`, type: isGranted ? 'success' : 'warning'});
}

export function HeadersSection() {
  // The key Denied is the route name that navigate('Denied') asks for, so renaming the component
  // means changing that call too.
  return <ShowcaseStack start={Headers} screens={{Denied}} />;
}

function Headers() {
  const dispatch = useAppDispatch();
  const {navigate} = useNavigation<{navigate: (name: string) => void}>();
  const [isLoading, setLoading] = useState(false);
  return (
    <SKKeyboardAwareScrollView contentContainerStyle={styles.content}>
      <ShowcaseCard
        title="Headers"
        actions={{
          // The label is a computed key, so it turns from Load to Stop on the render after the
          // press. Both calls below read isLoading from the same render and therefore agree on the
          // new value.
          [isLoading ? 'Stop' : 'Load']: () => {
            dispatch(setNavShimmer(!isLoading));
            setLoading(!isLoading);
          },
        }}
      >
        {headers.map((header, place) => (
          <View key={place}>{navBarWithProps(header)({})}</View>
        ))}
        <View style={BackgroundColor(SKColors.green200)}>
          {navBarWithProps({text: 'Over a picture', gradient: true, color: SKColors.whiteNoChange, right: Info})({})}
        </View>
      </ShowcaseCard>
      <ShowcaseCard title="Permissions" actions={Object.fromEntries(kinds.map(kind => [kind, () => void ask(kind)]))} />
      <SKButton text="A screen without access" onPress={() => navigate('Denied')} />
    </SKKeyboardAwareScrollView>
  );
}

function Denied() {
  return <AccessDenied menu="news" />;
}

const styles = StyleSheet.create({content: {padding: SKMargin.m16, gap: SKMargin.m24}});
