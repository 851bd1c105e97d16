/*
 * Brings together the media parts of the app: cells with a full viewer, pickers, a code scanner,
 * video players, document rows, and fitted text with shapes. The cards keep their own state and do
 * not talk to each other. They meet the stack around them in two ways: the cells navigate to the
 * AppMediaViewer route, and the players dispatch setPipInfo for the VideoPip that sits beside the
 * screens. Some sources point to paths such as gone.mp4 to show how a failing video looks.
 */
import {useNavigation} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {fontFamilyWithType} from '@/core/theme/fonts';
import {ImageSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {AppMediaViewer} from '@/features/common/AppMediaViewer';
import {ShowcaseCard} from '@/showcase/ShowcaseCard';
import {ShowcaseStack} from '@/showcase/ShowcaseStack';
import {setPipInfo} from '@/state/appTemp/appTempSlice';
import {useAppDispatch} from '@/state/hooks';
import {countryList, getFlagFromCountryName} from '@/ui/countries/countryList';
import {SessionFileCell} from '@/ui/files/SessionFileCell';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {MediaItem} from '@/ui/media/MediaItem';
import {type PickedMediaRecord, showImagePicker} from '@/ui/media/showImagePicker';
import {showMediaPicker} from '@/ui/media/showMediaPicker';
import {showMediaPreview} from '@/ui/media/showMediaPreview';
import {QRCodeScanner} from '@/ui/scanner/QRCodeScanner';
import {SKAutoFitText} from '@/ui/text/SKAutoFitText';
import {templateShapes} from '@/ui/text/templateShapes';
import {VideoPip} from '@/ui/video/VideoPip';
import {VideoPlayer} from '@/ui/video/VideoPlayer';
import {YouTubePlayer, type YouTubePlayerRef} from '@/ui/video/YouTubePlayer';

// Files of the demo event.
const CLIP = 'morvella/2417/files/sponsors/galleryvideos/turbine.mp4';
const PHOTO = 'morvella/2417/images/files/sponsors/turbine1.png';
/**
 * The prefix is added to each name, so the first entry becomes
 * 'morvella/2417/documents/rope_guide.pdf'. The second ends in .pdf.enc, which gives the rows a
 * name with a double ending.
 */
const DOCUMENTS = ['documents/rope_guide.pdf', 'documents/keynote.pdf.enc'].map(name => `morvella/2417/${name}`);
const YOUTUBE = 'https://www.youtube.com/watch?v=aqz-KE-bpKQ';
/**
 * The order matters to the viewer: the cells pass their index in this array as tapIndex, so the
 * clip opens at 1. The sources also serve as React keys and must stay distinct.
 */
const MEDIA = [PHOTO, CLIP, 'morvella/2417/images/files/sponsors/turbine2.png'];

/**
 * VideoPip is a child of the stack and not part of MediaParts, so it does not belong to the
 * scrolling content that starts it. The shorthand in screens makes AppMediaViewer the route name
 * that Cells navigates to.
 */
export function MediaSection() {
  return (
    <ShowcaseStack start={MediaParts} screens={{AppMediaViewer}}>
      <VideoPip />
    </ShowcaseStack>
  );
}

function MediaParts() {
  return (
    <SKKeyboardAwareScrollView style={BackgroundColor(SKColors.grey10)} contentContainerStyle={styles.content}>
      <Cells />
      <Pickers />
      <Scanner />
      <Players />
      <Documents />
      <Designed />
    </SKKeyboardAwareScrollView>
  );
}

function Cells() {
  const navigation = useNavigation<{navigate: (name: string, params: object) => void}>();
  // Without a second argument the viewer gets MEDIA. The index counts within the list that is
  // passed, so a list of one item goes with 0, as the clip does in the last cell although it
  // stands at 1 in MEDIA.
  const open = (tapIndex: number, mediaList = MEDIA) => navigation.navigate('AppMediaViewer', {tapIndex, mediaList});
  return (
    <ShowcaseCard
      title="Media cells and viewer"
      actions={{'One photo': () => open(0, [PHOTO]), 'A broken video': () => open(0, ['file:///app/gone.mp4'])}}
    >
      <View style={[CommonStyles.flexRow, styles.row]}>
        {MEDIA.map((source, index) => (
          <MediaItem key={source} source={source} onPress={() => open(index)} style={styles.cell} />
        ))}
        <MediaItem source={CLIP} showVideo togglePlay onPress={() => open(0, [CLIP])} style={styles.cell} />
      </View>
    </ShowcaseCard>
  );
}

function Pickers() {
  // Holds the latest pick from either picker, and undefined before the first one. Both ways in
  // replace the whole record, so nothing of an earlier pick is left over.
  const [media, setMedia] = useState<Partial<PickedMediaRecord>>();
  // The defaults keep path and mime strings even with no pick, and an empty path hides the result
  // below. A width of -1 selects the row for a document; any other width, undefined included,
  // selects the media cell.
  const {path = '', mime = '', width, height} = media ?? {};
  // The result is stored as it comes, so a picker that resolves to undefined clears the previous
  // pick. With no crop given, the option is passed as undefined; the second button passes 300 by
  // 300.
  const pick = async (crop?: {width: number; height: number}) =>
    setMedia(await showImagePicker({mediaType: 'any', pickerType: 'both', crop, duration: 60_000}));
  return (
    <ShowcaseCard
      title="Pickers"
      actions={{
        'Photo or video': () => void pick(),
        'Photo of 300 × 300': () => void pick({width: 300, height: 300}),
        Everything: () =>
          showMediaPicker({
            // The picker hands over separate arguments with the height before the width. They are
            // named here and put into the same record that pick stores; swapping the last two
            // would turn the size shown above the preview around.
            onSelect: (...[uri, type, high, wide]) => setMedia({path: uri, mime: type, width: wide, height: high}),
          }),
      }}
    >
      {path !== '' && (
        <>
          <SKTextLabel text={`${mime}, ${width} × ${height}`} />
          {width === -1 ? (
            <SessionFileCell filename={path} />
          ) : (
            <MediaItem source={path} mime={mime} style={styles.cell} />
          )}
          <SKButton
            text="Preview"
            onPress={() =>
              showMediaPreview({
                media: {path, mime},
                // The caption comes from the preview when the user sends. Nothing is uploaded
                // here; the toast just repeats it.
                onSend: caption => SKToastMsg.showToast({title: `Sent with "${caption}"`, type: 'success'}),
              })
            }
          />
        </>
      )}
    </ShowcaseCard>
  );
}

function Scanner() {
  const [isActive, setActive] = useState(false);
  const [isGlowing, setGlowing] = useState(false);
  // The newest report comes first, so codes[0] is the last one, and a code that is reported twice
  // counts twice. The list lives here and not in the scanner, so it survives stopping and
  // restarting.
  const [codes, setCodes] = useState<string[]>([]);
  return (
    <ShowcaseCard
      title="Scanner"
      actions={{
        // Stopping unmounts the scanner instead of passing isActive as false, which is why that
        // prop can be fixed to true below.
        [isActive ? 'Stop' : 'Scan']: () => setActive(!isActive),
        // The label names the mode that a press leads to. The flag is also the scanner's key, so a
        // change while scanning mounts a fresh scanner with the new siriAnimation instead of
        // updating the running one.
        [isGlowing ? 'Hand over at once' : 'Glow first']: () => setGlowing(!isGlowing),
      }}
    >
      {isActive && (
        <QRCodeScanner
          key={String(isGlowing)}
          isActive
          showFrame
          siriAnimation={isGlowing}
          onScan={code => setCodes(held => [code, ...held])}
          style={styles.scanner}
        />
      )}
      <SKTextLabel text={codes.length ? `${codes.length} reports, the last: ${codes[0]}` : 'No code yet'} />
    </ShowcaseCard>
  );
}

function Players() {
  const dispatch = useAppDispatch();
  // Read at the moment of the press, so the floating player starts from where the embedded one
  // stands; if the ref is still empty, the position is 0.
  const youTube = useRef<YouTubePlayerRef>(null);
  // One flag steers two players: the clip takes it reversed as paused, the YouTube player takes it
  // as isPlaying. The player with the missing file is not tied to it.
  const [isPlaying, setPlaying] = useState(false);
  // Turns the relative path into an address for the player. If no path comes back, the empty
  // string keeps uri a string for the embedded and the floating player.
  const clip = NetworkAPI.getVideoPath(CLIP)?.uri ?? '';
  return (
    <ShowcaseCard
      title="Players"
      actions={{
        [isPlaying ? 'Pause' : 'Play']: () => setPlaying(!isPlaying),
        'Floating video': () => dispatch(setPipInfo({type: 'normal', url: clip, position: 1})),
        'Floating YouTube': () =>
          dispatch(setPipInfo({type: 'youtube', url: YOUTUBE, position: youTube.current?.currentTime() ?? 0})),
      }}
    >
      <VideoPlayer source={{uri: clip}} paused={!isPlaying} repeat muted style={styles.player} />
      <VideoPlayer source={{uri: 'file:///app/gone.mp4'}} style={styles.player} />
      <YouTubePlayer ref={youTube} videoId="aqz-KE-bpKQ" isPlaying={isPlaying} height={200} />
    </ShowcaseCard>
  );
}

function Documents() {
  // The paths are the keys as well as the values compared on deletion, so they must be distinct: a
  // duplicate would vanish together with its twin. With three files the dividers stand under rows
  // 0 and 1; after a deletion the new last row loses its divider.
  const [files, setFiles] = useState([...DOCUMENTS, 'file:///app/draft_1.xlsx']);
  return (
    <ShowcaseCard title="Documents">
      <View>
        {files.map((file, index) => (
          <SessionFileCell
            key={file}
            filename={file}
            showDelete
            showdivider={index < files.length - 1}
            onDelete={() => setFiles(files.filter(held => held !== file))}
          />
        ))}
      </View>
    </ShowcaseCard>
  );
}

/**
 * The two names get the same box of 160 by 60 and the same starting size of 40, so the short one
 * shows the plain size and the long one how far the text shrinks, with 0.1 as the lowest scale.
 */
function Designed() {
  const color = colorWithOpacity(SKColors.theme);
  const fontFamily = fontFamilyWithType('default', 'medium');
  return (
    <ShowcaseCard title="Fitted text, shapes and flags">
      {['Ana', 'Maximiliane Oberhuber-Schwarzenegger of the Northern Harbour Company'].map(name => (
        <SKAutoFitText
          key={name}
          width={160}
          height={60}
          fontSize={40}
          minimumFontScale={0.1}
          style={[styles.fitted, {fontFamily, color}, BackgroundColor(SKColors.theme, 0.1)]}
        >
          {name}
        </SKAutoFitText>
      ))}
      <View style={[CommonStyles.flexRow, styles.row]}>
        {Object.entries(templateShapes).map(([name, shape]) => {
          // The table can hold names without a shape; these are skipped, since reading vb from
          // them would throw.
          if (!shape) return null;
          // The shape's own box becomes the viewBox, so its coordinates need no conversion. With
          // preserveAspectRatio set to none, a box that is not square is stretched to fill the 40
          // by 40 icon: one of 100 by 50 is scaled by 0.4 across and 0.8 down.
          const {x, y, w, h} = shape.vb;
          return (
            <Svg key={name} width={40} height={40} viewBox={`${x} ${y} ${w} ${h}`} preserveAspectRatio="none">
              {shape.type === 'circle' ? (
                <Circle cx={shape.cx} cy={shape.cy} r={shape.r} fill={color} />
              ) : (
                <Path d={shape.d} fill={color} />
              )}
            </Svg>
          );
        })}
      </View>
      <SKTextLabel text={`${countryList.length} countries, ${getFlagFromCountryName('Portugal')} among them`} />
    </ShowcaseCard>
  );
}

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m24},
  row: {gap: SKMargin.m8},
  cell: {width: ImageSize(68), height: ImageSize(68), borderRadius: 8},
  scanner: {height: 320, borderRadius: 8},
  player: {height: 180, borderRadius: 8, backgroundColor: '#000'},
  fitted: {width: 160, height: 60},
});
