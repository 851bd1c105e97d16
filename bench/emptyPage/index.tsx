import {registerRootComponent} from 'expo';
import {Text} from 'react-native';

/** The least that this tool chain can draw: the floor for the app's own start. */
registerRootComponent(function EmptyPage() {
  return <Text>Empty</Text>;
});
