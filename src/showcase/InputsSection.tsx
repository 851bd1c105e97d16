/*
 * Lays out text fields in their different forms: prefilled, validated, disabled, dropdown,
 * multiline and with icons beside the text. The e-mail field is reached through a ref and the room
 * field is driven by state, while the others get no value from here after their first render. The
 * fragment has no scroll view of its own, so scrolling past the tall gap to the last field is left
 * to the parent.
 */
import {useRef, useState} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {showAlert} from '@/core/ui/showAlert';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {ShowcaseCard} from '@/showcase/ShowcaseCard';
import {SKTextInput, type SKTextInputRef} from '@/ui/input/SKTextInput';

export function InputsSection() {
  // Lets the Check button call ext_updateStatus on the e-mail field. The ref is null until the
  // field has mounted, and the optional call then does nothing. The rule of the field asks for no
  // more than an @, so "a@b" passes and "ab" does not.
  const email = useRef<SKTextInputRef>(null);
  // Stays empty until the alert's button is pressed. Focusing the field opens the alert, whose
  // button stores 'Hall 2', and that comes back to the field as its value.
  const [room, setRoom] = useState('');
  return (
    <>
      <ShowcaseCard title="Fields">
        <SKTextInput title="Name" placeholder="Your full name" defaultValue="Noor van den Berg" />
        <SKTextInput
          ref={email}
          title="E-mail"
          placeholder="you@example.com"
          keyboardType="email-address"
          isValid={text => text.includes('@')}
          error="Please enter a valid e-mail address"
        />
        <SKButton text="Check" onPress={() => email.current?.ext_updateStatus()} />
        <SKTextInput
          title="Room"
          type="dropdown"
          placeholder="Please choose"
          value={room}
          onFocus={() => showAlert({title: 'Room', primary: 'Hall 2', onPress: () => setRoom('Hall 2')})}
        />
        <SKTextInput title="Ticket" disabled defaultValue="A-20815" />
        <SKTextInput
          placeholder="Search"
          leftAccessory={<Glyph icon={SKIconType.search} style={CommonStyles.adjacentGapMedium} />}
          rightAccessory={<Glyph icon={SKIconType.crossCircleFill} />}
        />
      </ShowcaseCard>
      <ShowcaseCard title="Several lines">
        <SKTextInput title="Note" multiline maxLength={200} containerStyle={{height: 120}} placeholder="Write a note" />
        <SKTextInput
          multiline
          placeholder="A message that grows with its text"
          textStyle={{maxHeight: 200}}
          containerStyle={CommonStyles.alignEnd}
          rightAccessory={<Glyph icon={SKIconType.send} style={CommonStyles.rtlRotate} />}
        />
      </ShowcaseCard>
      <View style={{height: 200}} />
      <ShowcaseCard title="At the end of the page">
        <SKTextInput title="Comment" placeholder="Stays above the keyboard" />
      </ShowcaseCard>
    </>
  );
}

/**
 * Keeps the size and colour of the accessory icons in one place; a caller's style adds spacing or,
 * for the send icon, rotation.
 */
function Glyph({icon, style}: {icon: SKIconType; style?: object}) {
  return <SKIcon icon={icon} size={SKFontSize.size20} color={SKColors.grey300} style={style} />;
}
