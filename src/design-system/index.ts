/** Design system entry point, mainly for the app shell and the trading app. This file only re-exports names. */

// Foundations
export {
  ChevronDirection,
  MessageType,
  OrderActionType,
  OrderConfirmationActionType,
  OrderDirection,
  OrderInfoType,
  OrderStatus,
  OrderType,
  PriceMovement,
  QuantityType,
  QuantityUnit,
  ReasonForClosing,
  Side,
  TradeLabelType,
  TradingInputType,
} from './foundations/trading/enumerations';
export { priceToPips } from './foundations/trading/pips';
export {
  DEFAULT_CRYPTO_PRECISION,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  DEFAULT_PIPS_DECIMALS,
} from './foundations/trading/decimals';
export { PembloProvider } from './PembloProvider';
export { DoubleTapCover } from './foundations/root/DoubleTapCover';
export { DoubleTapShield } from './foundations/root/DoubleTapShield';
export { RootViewProvider, useRootView } from './foundations/root/RootViewProvider';
export { DoubleTapShieldContainer } from './foundations/root/DoubleTapShieldContainer';
export { shieldAgainstDoubleTap, useShieldAfterClosing, useShieldOnChange } from './foundations/root/useShield';
export { css, styled } from './foundations/theme/styled';
export { useTheme } from './foundations/theme/useTheme';
export { GridBasis, GridVariant } from './foundations/theme/grid';
export { ThemeZone, Zone } from './foundations/theme/zones';
export { ThemeProvider, ZoneProvider } from './foundations/theme/ThemeProvider';
export { Theme } from './foundations/theme/Theme';
export { Color } from './foundations/theme/Color';
export { getShadowCss, ShadowToken } from './foundations/theme/shadows';
export {
  type ColorRole,
  createThemeColors,
  darkThemePaletteColors,
  lightThemePaletteColors,
} from './foundations/theme/palettes';
export { DarkTheme, LightTheme, type ThemeDefinition } from './foundations/theme/themes';
export { hexToRgba } from './foundations/theme/hexToRgba';
export { type Catalogue } from './foundations/translations/lang';
export { language, lazyLanguage } from './foundations/translations/language';
export { PembloLocaleProvider } from './foundations/translations/PembloLocaleProvider';
export { Locale } from './foundations/locale/Locale';
export { LocaleProvider } from './foundations/locale/LocaleProvider';
export { useLocale } from './foundations/locale/useLocale';
export { type LocaleRecord, type MessageKey } from './foundations/locale/localeRecord';
export { DateFormat } from './foundations/locale/dates';
export {
  formatNumber,
  formatPercentageNumber,
  getNumberSeparators,
  getNumberTranslator,
} from './foundations/locale/numbers';
export {
  CurrencyCode,
  CurrencySignPosition,
  formatCurrencyNumber,
  getCurrencyFormatDetails,
} from './foundations/locale/currency';
export { Icon, type IconProps } from './foundations/icons/Icon';
export { IconItems } from './foundations/icons/IconItems';
export { IconName } from './foundations/icons/IconName';
export { IconSize } from './foundations/icons/IconSize';
export { Vectors } from './foundations/icons/Vectors';
export { Divider, DividerType } from './foundations/divider/Divider';
export { Box, type BoxProps } from './foundations/box/Box';
export { ContentColumn, useContentColumnInset } from './foundations/box/ContentColumn';
export {
  TextAlign,
  TextDecorator,
  TextLineHeight,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
} from './foundations/text/enumerations';
export { Text, type TextProps } from './foundations/text/Text';
export { Logo } from './foundations/logo/Logo';
export { LogoSize } from './foundations/logo/LogoSize';
export { LogoVariant } from './foundations/logo/LogoVariant';
export { Illustration } from './foundations/illustrations/Illustration';
export { IllustrationName } from './foundations/illustrations/IllustrationName';
export { CalendarNoEventsIcon } from './foundations/illustrations/CalendarNoEventsIcon';
export { NewsRetryIcon } from './foundations/illustrations/NewsRetryIcon';
export { AnimatedLinearGradient } from './foundations/gradient/AnimatedLinearGradient';
export { GradientRestart, GradientSpeed } from './foundations/gradient/enumerations';
export { Portal, PortalProvider } from './foundations/portal/PortalProvider';
export { SegmentProvider, useSegment } from './foundations/analytics/SegmentProvider';
export { Hoverable } from './foundations/interaction/Hoverable';
export { useHover } from './foundations/interaction/useHover';
export { arrowKeyListProps } from './foundations/interaction/arrowKeyListProps';
export { tabOrderListProps, tabOrderRowProps } from './foundations/interaction/tabOrder';
export { ScrollToScrollView, useScrollContext } from './foundations/interaction/ScrollToScrollView';

// Controls
export { Button, type ButtonProps } from './controls/button/Button';
export { ButtonSize, ButtonType, IconPosition } from './controls/button/enumerations';
export { Badge, type BadgeProps } from './controls/badge/Badge';
export { BadgeAlignment, BadgeSize, BadgeType } from './controls/badge/enumerations';
export { SegmentedControl, type SegmentedControlProps } from './controls/segmented-control/SegmentedControl';
export {
  SegmentedControlSize,
  SegmentedControlState,
  SegmentedControlType,
} from './controls/segmented-control/enumerations';
export {
  Bubble,
  IconLabelWrapper,
  TouchableSegment,
  Wrapper,
} from './controls/segmented-control/segmentedControlStyles';
export { AnimatedIcon, type AnimatedIconProps } from './controls/animated-icon/AnimatedIcon';
export { Link, type LinkProps } from './controls/link/Link';
export { LinkType } from './controls/link/LinkType';
export { Input, type InputProps } from './controls/input/Input';
export {
  InputRoundCorners,
  InputSize,
  InputStatus,
  InputType,
  InputValueAligment,
  InputVariant,
} from './controls/input/enumerations';
export { Switch, type SwitchProps } from './controls/switch/Switch';
export { SwitchSize } from './controls/switch/SwitchSize';
export { Checkbox, type CheckboxProps } from './controls/checkbox/Checkbox';
export { CheckboxesGroup, type CheckboxesGroupProps } from './controls/checkbox/CheckboxesGroup';
export { Label, type LabelProps } from './controls/label/Label';
export { RadioButtonsGroup, type RadioButtonsGroupProps } from './controls/radio-buttons-group/RadioButtonsGroup';
export { Tag, type TagProps } from './controls/tag/Tag';
export { TagType } from './controls/tag/TagType';
export { Copy, type CopyProps } from './controls/copy/Copy';
export { CopyType } from './controls/copy/CopyType';
export { Upload, type UploadProps } from './controls/upload/Upload';
export { type UploadFileEntry } from './controls/upload/UploadFileEntry';
export { Dropdown, type DropdownProps } from './controls/dropdown/Dropdown';
export { DropdownButton } from './controls/dropdown/DropdownButton';
export { DropdownPosition } from './controls/dropdown/DropdownPosition';

// Overlays
export {
  SelectContext,
  type SelectOption,
  type SelectProps,
  type SelectSection,
} from './overlays/select/SelectContext';
export { SelectProvider } from './overlays/select/SelectProvider';
export { useSelect } from './overlays/select/useSelect';
export { useContextMenu } from './overlays/select/useContextMenu';
export { Select } from './overlays/select/Select';
export { SelectBottomSheet } from './overlays/select/SelectBottomSheet';
export { ContextMenu } from './overlays/select/ContextMenu';
export { ContextMenuBottomSheet } from './overlays/select/ContextMenuBottomSheet';
export { ContextMenuVariant, SelectItemType, SelectSize, SelectVariant } from './overlays/select/enumerations';
export { getKeyPressProps } from './controls/getKeyPressProps';
export { radioGroupKeyboardProps } from './controls/radioGroupKeyboard';
export { ContentBehindOverlay } from './overlays/layer/ContentBehindOverlay';
export { useDismissHandler } from './overlays/layer/useDismissHandler';
export { useFocusTrap } from './overlays/layer/useFocusTrap';
export { useOutsidePress } from './overlays/layer/useOutsidePress';
export { Drawer, type DrawerProps } from './overlays/drawer/Drawer';
export { DrawerPlacement } from './overlays/drawer/DrawerPlacement';
export { ButtonContextMenu } from './overlays/context-menu/ButtonContextMenu';
export { ContextMenuOption } from './overlays/context-menu/ContextMenuOption';
export { ContextMenuFooter } from './overlays/context-menu/ContextMenuFooter';
export { SectionHeader } from './overlays/context-menu/SectionHeader';
export { SubMenuHeader } from './overlays/context-menu/SubMenuHeader';
export { Tooltip, type TooltipProps } from './overlays/tooltip/Tooltip';
export { TooltipContentText } from './overlays/tooltip/TooltipContentText';
export { TooltipInPortal } from './overlays/tooltip/TooltipInPortal';
export {
  TooltipArrowPlacement,
  TooltipHorizontalPlacement,
  TooltipPlacement,
  TooltipType,
} from './overlays/tooltip/enumerations';
export { ToastProvider } from './overlays/toast/ToastProvider';
export { ToastContext, type ToastMessage, useToastDispatch } from './overlays/toast/ToastContext';
export { Toast, type ToastProps } from './overlays/toast/Toast';
export { ToastAction, ToastAlignment, ToastPlacement, ToastSeverity } from './overlays/toast/enumerations';
export { StaticMessage, type StaticMessageProps } from './overlays/static-message/StaticMessage';
export { ModalProvider } from './overlays/modal/ModalProvider';
export { ModalContext, type ModalProps } from './overlays/modal/ModalContext';
export { useModal } from './overlays/modal/useModal';
export { Modal } from './overlays/modal/Modal';
export { ModalHeader } from './overlays/modal/ModalHeader';
export {
  ModalAnimationType,
  ModalLayoutDirection,
  ModalSize,
  ModalSupportedOrientations,
} from './overlays/modal/enumerations';
export { Dialog, type DialogProps } from './overlays/dialog/Dialog';
export { DialogSeverity } from './overlays/dialog/DialogSeverity';
export {
  HighSeverityDualActionDialog,
  HighSeveritySingleActionDialog,
  RegularSeverityDualActionDialog,
  RegularSeveritySingleActionDialog,
} from './overlays/dialog/dialogVariants';

// Data display
export { Spinner } from './display/spinner/Spinner';
export { SpinnerSize, SpinnerVariant } from './display/spinner/enumerations';
export { Price, usePriceStyles } from './display/price/Price';
export { PriceSize } from './display/price/PriceSize';
export { formatPrice, type PriceParts } from './display/price/formatPrice';
export { Tabs } from './display/tabs/Tabs';
export { Tab } from './display/tabs/Tab';
export { TabsView } from './display/tabs/TabsView';
export { TabsSize, TabState, TabsVariant } from './display/tabs/enumerations';
export { Banner } from './display/banner/Banner';
export { BannerIcon } from './display/banner/BannerIcon';
export { BannerType } from './display/banner/BannerType';
export { InlineNotification } from './display/inline-notification/InlineNotification';
export { InlineNotificationStatus, InlineNotificationType } from './display/inline-notification/enumerations';
export { Pill } from './display/pill/Pill';
export { Accordion } from './display/accordion/Accordion';
export { Collapsible } from './display/collapsible/Collapsible';
export { ExpandPanel } from './display/expand-panel/ExpandPanel';
export { MarketHours } from './display/market-hours/MarketHours';
export {
  getNextOpenOrCloseTime,
  isMarketOpenAt,
  isMarketOpenNow,
  type MarketDay,
  type MarketHoursTimestamp,
  type OpeningHours,
  transformMarketHours,
  transformMarketHoursNew,
} from './display/market-hours/openingHours';
export { SupportCode } from './display/support-code/SupportCode';
export { FinancingCosts, type FinancingCostsProps } from './display/financing-costs/FinancingCosts';
export { FinancingCostsCommission } from './display/financing-costs/FinancingCostsCommission';
export {
  ANNUALIZED_RATE_DECIMALS,
  FinancingCostsRow,
  TODAY_ESTIMATED_COST,
} from './display/financing-costs/FinancingCostsRow';
export { CurrencyPill } from './display/currency-pill/CurrencyPill';
export { CurrencyCodeToIcon } from './display/currency-pill/CurrencyCodeToIcon';
export { Table, type TableProps } from './display/table/Table';
export { type TableColumn } from './display/table/columns';
export { ColumnType, SortDirection, TableVariant } from './display/table/enumerations';
export { Pagination } from './display/pagination/Pagination';
export { Ellipsis } from './display/pagination/generatePages';
export { PaginationVariant } from './display/pagination/PaginationVariant';
export { ProgressBar } from './display/progress-bar/ProgressBar';
export { ProgressBarStepStatus } from './display/progress-bar/ProgressBarStepStatus';
export { ProgressStepper } from './display/progress-stepper/ProgressStepper';
export { ProgressStepperDirection, ProgressStepperState } from './display/progress-stepper/enumerations';
export { SidebarSectionItem } from './display/sidebar-items/SidebarSectionItem';
export { SidebarSubsectionItem } from './display/sidebar-items/SidebarSubsectionItem';
export { Footer } from './display/footer/Footer';
export { FooterText } from './display/footer/FooterText';
export { GeneralBanner } from './display/general-banner/GeneralBanner';
export { GeneralBannerType } from './display/general-banner/GeneralBannerType';
export { Margin, MarginAlertType, MarginLabelAlignment } from './display/margin-bar/enumerations';
export { getMarginBarSegments, type MarginAmounts } from './display/margin-bar/getMarginBarSegments';
export { MarginTrack } from './display/margin-bar/MarginTrack';
