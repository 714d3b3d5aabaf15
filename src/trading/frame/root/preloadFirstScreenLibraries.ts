// A module runs when it is first used, and for these that would be in the middle of drawing the first screen.
// Named here, they run as soon as the app is loaded, while its root screen still waits for the host's settings.
import '@react-navigation/drawer';
import '@react-navigation/native';
import '@react-navigation/native-stack';
import '@shopify/flash-list';
import 'react-native-reanimated';
import 'react-native-svg';
import 'styled-components/native';
