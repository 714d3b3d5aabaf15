/*
 * Draws the chat icons as white line art on a coloured disc. `ChatIcon` sets the shared stroke,
 * which each icon's path inherits unless it overrides it.
 */
import { type ReactNode } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

const ChatIcon = ({ color, children }: { color: string; children: ReactNode }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" stroke="#fff" strokeWidth={1.6} strokeLinejoin="round">
    <Circle cx={12} cy={12} r={10} fill={color} stroke="none" />
    {children}
  </Svg>
);

export const WhatsAppIcon = () => (
  <ChatIcon color="#1f9e54">
    <Path d="M9.2 8.2l1.3 2-.9 1.2c.6 1.3 1.6 2.3 2.9 2.9l1.2-.9 2 1.3c-.3 1.2-1.2 1.8-2.3 1.7-3.1-.4-5.5-2.8-5.9-5.9-.1-1.1.5-2 1.7-2.3z" />
  </ChatIcon>
);

export const MessengerIcon = () => (
  <ChatIcon color="#3b6ef0">
    <Path d="M6.8 14.4l3.6-3.9 2.8 2.4 4-3.3-3.6 4-2.8-2.4z" fill="#fff" />
  </ChatIcon>
);

/**
 * Each stroke is only 0.1 long, so the round caps turn the three of them into dots about 2.4 wide.
 */
export const WebChatIcon = () => (
  <ChatIcon color="#5b6b86">
    <Path d="M7.6 12h.1M12 12h.1M16.3 12h.1" strokeWidth={2.4} strokeLinecap="round" />
  </ChatIcon>
);
