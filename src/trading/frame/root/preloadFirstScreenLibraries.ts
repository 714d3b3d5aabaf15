// Modules run when they are first used. For these libraries, that would be while the first screen renders. If they are
// imported here, they run as soon as the app has loaded, while the root screen still waits for the host's settings.
import '@react-navigation/drawer';
import '@react-navigation/native';
import '@react-navigation/native-stack';
import '@shopify/flash-list';
import 'react-native-reanimated';
import 'react-native-svg';
import 'styled-components/native';
