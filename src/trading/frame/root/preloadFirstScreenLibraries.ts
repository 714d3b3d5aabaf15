// Modules are only executed when they are first used. For these libraries, that would be during the first screen's
// render. Importing them here executes them as soon as the app has loaded, while the root screen is still waiting for
// the host's settings.
import '@react-navigation/drawer';
import '@react-navigation/native';
import '@react-navigation/native-stack';
import '@shopify/flash-list';
import 'react-native-reanimated';
import 'react-native-svg';
import 'styled-components/native';
