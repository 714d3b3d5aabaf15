/** Design system entry point for the native detail screens. Its providers apply the older design to the components. */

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
export { OlderPembloProvider as PembloProvider } from './PembloProvider';
export { PortalProvider } from './foundations/portal/PortalProvider';
export { css, styled } from './foundations/theme/styled';
export { useTheme } from './foundations/theme/useTheme';
export { GridBasis, GridVariant } from './foundations/theme/grid';
export { ThemeZone, Zone } from './foundations/theme/zones';
export { OlderThemeProvider as ThemeProvider, ZoneProvider } from './foundations/theme/ThemeProvider';
export { Theme } from './foundations/theme/Theme';
export { Color } from './foundations/theme/Color';
export { ShadowToken } from './foundations/theme/shadows';
export { createThemeColors } from './foundations/theme/palettes';
export {
  olderDarkThemePaletteColors as darkThemePaletteColors,
  olderLightThemePaletteColors as lightThemePaletteColors,
} from './foundations/theme/olderPalettes';
export { OlderDarkTheme as DarkTheme, OlderLightTheme as LightTheme } from './foundations/theme/themes';
export { Locale } from './foundations/locale/Locale';
export { LocaleProvider } from './foundations/locale/LocaleProvider';
export { useLocale } from './foundations/locale/useLocale';
export { DateFormat } from './foundations/locale/dates';
export { formatNumber, formatPercentageNumber, getNumberTranslator } from './foundations/locale/numbers';
export {
  CurrencyCode,
  CurrencySignPosition,
  formatCurrencyNumber,
  getCurrencyFormatDetails,
} from './foundations/locale/currency';
export { Icon } from './foundations/icons/Icon';
export { OlderIconName as IconName, OlderVectors as Vectors } from './foundations/icons/olderIcons';
export { IconSize } from './foundations/icons/IconSize';
export { Divider, DividerType } from './foundations/divider/Divider';
export { Box } from './foundations/box/Box';
export { ContentColumn, useContentColumnInset } from './foundations/box/ContentColumn';
export {
  OlderTextVariant as TextVariant,
  TextAlign,
  TextDecorator,
  TextSize,
  TextTransform,
  TextWeight,
} from './foundations/text/enumerations';
export { Text } from './foundations/text/Text';
export { tabOrderListProps, tabOrderRowProps } from './foundations/interaction/tabOrder';
export { Logo } from './foundations/logo/Logo';
export { LogoSize } from './foundations/logo/LogoSize';
export { LogoVariant } from './foundations/logo/LogoVariant';
export { Illustration } from './foundations/illustrations/Illustration';
export { IllustrationName } from './foundations/illustrations/IllustrationName';

// Controls
export { Button } from './controls/button/Button';
export { ButtonSize, ButtonType, IconPosition } from './controls/button/enumerations';
export { Badge } from './controls/badge/Badge';
export { BadgeAlignment, BadgeSize, BadgeType } from './controls/badge/enumerations';
export { SegmentedControl } from './controls/segmented-control/SegmentedControl';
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
export { Link } from './controls/link/Link';
export { LinkType } from './controls/link/LinkType';
export { Input } from './controls/input/Input';
export { InputBase } from './controls/input/InputBase';
export { InputText } from './controls/input/InputText';
export { InputNumber } from './controls/input/InputNumber';
export { InputPassword } from './controls/input/InputPassword';
export { InputCurrency } from './controls/input/InputCurrency';
export { InputSelect } from './controls/input/InputSelect';
export {
  InputRoundCorners,
  InputSize,
  InputStatus,
  InputStep,
  InputType,
  InputValueAligment,
  InputVariant,
} from './controls/input/enumerations';
export { Switch } from './controls/switch/Switch';
export { Checkbox } from './controls/checkbox/Checkbox';
export { CheckboxesGroup } from './controls/checkbox/CheckboxesGroup';
export { Label } from './controls/label/Label';
export { RadioButtonsGroup } from './controls/radio-buttons-group/RadioButtonsGroup';
export { Tag } from './controls/tag/Tag';
export { TagType } from './controls/tag/TagType';
export { Copy } from './controls/copy/Copy';
export { CopyType } from './controls/copy/CopyType';
export { Upload } from './controls/upload/Upload';
export { AnimatedIcon } from './controls/animated-icon/AnimatedIcon';
export { Dropdown } from './controls/dropdown/Dropdown';
export { DropdownButton } from './controls/dropdown/DropdownButton';
export { DropdownPosition } from './controls/dropdown/DropdownPosition';

// Overlays
export { SelectContext } from './overlays/select/SelectContext';
export { SelectProvider } from './overlays/select/SelectProvider';
export { useSelect } from './overlays/select/useSelect';
export { useContextMenu } from './overlays/select/useContextMenu';
export { Select } from './overlays/select/Select';
export { SelectBottomSheet } from './overlays/select/SelectBottomSheet';
export { ContextMenu } from './overlays/select/ContextMenu';
export { ContextMenuBottomSheet } from './overlays/select/ContextMenuBottomSheet';
export { ContextMenuVariant, SelectItemType, SelectSize, SelectVariant } from './overlays/select/enumerations';
export { Drawer } from './overlays/drawer/Drawer';
export { DrawerPlacement } from './overlays/drawer/DrawerPlacement';
export { ButtonContextMenu } from './overlays/context-menu/ButtonContextMenu';
export { ContextMenuOption } from './overlays/context-menu/ContextMenuOption';
export { ContextMenuFooter } from './overlays/context-menu/ContextMenuFooter';
export { SectionHeader } from './overlays/context-menu/SectionHeader';
export { SubMenuHeader } from './overlays/context-menu/SubMenuHeader';
export { Tooltip } from './overlays/tooltip/Tooltip';
export { TooltipContentText } from './overlays/tooltip/TooltipContentText';
export { TooltipInPortal } from './overlays/tooltip/TooltipInPortal';
export {
  TooltipArrowPlacement,
  TooltipHorizontalPlacement,
  TooltipPlacement,
  TooltipType,
} from './overlays/tooltip/enumerations';
export { ToastProvider } from './overlays/toast/ToastProvider';
export { ToastContext, useToastDispatch } from './overlays/toast/ToastContext';
export { Toast } from './overlays/toast/Toast';
export { ToastAction, ToastAlignment, ToastPlacement, ToastSeverity } from './overlays/toast/enumerations';
export { StaticMessage } from './overlays/static-message/StaticMessage';
export { ModalProvider } from './overlays/modal/ModalProvider';
export { ModalContext } from './overlays/modal/ModalContext';
export { useModal } from './overlays/modal/useModal';
export { Modal } from './overlays/modal/Modal';
export { ModalHeader } from './overlays/modal/ModalHeader';
export {
  ModalAnimationType,
  ModalLayoutDirection,
  ModalSize,
  ModalSupportedOrientations,
} from './overlays/modal/enumerations';
export { Dialog } from './overlays/dialog/Dialog';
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
export { Price } from './display/price/Price';
export { PriceSize } from './display/price/PriceSize';
export { Tabs } from './display/tabs/Tabs';
export { Tab } from './display/tabs/Tab';
export { TabsSize, TabState, TabsVariant } from './display/tabs/enumerations';
export { Banner } from './display/banner/Banner';
export { BannerIcon } from './display/banner/BannerIcon';
export { BannerType } from './display/banner/BannerType';
export { InlineNotification } from './display/inline-notification/InlineNotification';
export { InlineNotificationStatus, InlineNotificationType } from './display/inline-notification/enumerations';
export { Pill } from './display/pill/Pill';
export { Accordion } from './display/accordion/Accordion';
export { ExpandPanel } from './display/expand-panel/ExpandPanel';
export { MarketHours } from './display/market-hours/MarketHours';
export { isMarketOpenAt, transformMarketHours, transformMarketHoursNew } from './display/market-hours/openingHours';
export { SupportCode } from './display/support-code/SupportCode';
export { FinancingCosts } from './display/financing-costs/FinancingCosts';
export { FinancingCostsCommission } from './display/financing-costs/FinancingCostsCommission';
export {
  ANNUALIZED_RATE_DECIMALS,
  FinancingCostsRow,
  TODAY_ESTIMATED_COST,
} from './display/financing-costs/FinancingCostsRow';
export { CurrencyPill } from './display/currency-pill/CurrencyPill';
export { OlderCurrencyCodeToIcon as CurrencyCodeToIcon } from './display/currency-pill/CurrencyCodeToIcon';
export { Table } from './display/table/Table';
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
