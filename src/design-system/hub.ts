/** Design system entry point for the hub. */

// Foundations
export { PembloProvider } from './PembloProvider';
export { RootViewProvider } from './foundations/root/RootViewProvider';
export { PortalProvider } from './foundations/portal/PortalProvider';
export { uuid as generateUUID } from '~/platform/random';
export { useHover } from './foundations/interaction/useHover';
export { useTheme } from './foundations/theme/useTheme';
export { useScaledTextHeight } from './foundations/theme/useScaledTextHeight';
export { GridBasis } from './foundations/theme/grid';
export { ThemeProvider, ZoneProvider } from './foundations/theme/ThemeProvider';
export { Theme } from './foundations/theme/Theme';
export { Color } from './foundations/theme/Color';
export { hexToRgba } from './foundations/theme/hexToRgba';
export { Locale } from './foundations/locale/Locale';
export { PembloLocaleProvider } from './foundations/translations/PembloLocaleProvider';
export { formatNumber } from './foundations/locale/numbers';
export { CurrencyCode, formatCurrencyNumber, getCurrencyFormatDetails } from './foundations/locale/currency';
export { Icon } from './foundations/icons/Icon';
export { IconName } from './foundations/icons/IconName';
export { IconSize } from './foundations/icons/IconSize';
export { Box } from './foundations/box/Box';
export { Divider } from './foundations/divider/Divider';
export {
  TextAlign,
  TextDecorator,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
} from './foundations/text/enumerations';
export { Text } from './foundations/text/Text';
export { Logo } from './foundations/logo/Logo';
export { LogoSize } from './foundations/logo/LogoSize';
export { Illustration } from './foundations/illustrations/Illustration';
export { IllustrationName } from './foundations/illustrations/IllustrationName';
export { AnimatedLinearGradient } from './foundations/gradient/AnimatedLinearGradient';
export { GradientDirection } from './foundations/gradient/enumerations';

// Controls
export { ButtonWithDisabledTestID as Button } from './controls/button/ButtonWithDisabledTestID';
export { ButtonSize, ButtonType } from './controls/button/enumerations';
export { getTextBoxHeightStyle } from './controls/getTextBoxHeightStyle';
export { getKeyPressProps } from './controls/getKeyPressProps';
export { getRadioTabIndex, radioGroupKeyboardProps } from './controls/radioGroupKeyboard';
export { Badge } from './controls/badge/Badge';
export { SegmentedControl } from './controls/segmented-control/SegmentedControl';
export { SegmentedControlSize } from './controls/segmented-control/enumerations';
export { Link } from './controls/link/Link';
export { Input } from './controls/input/Input';
export { InputDate } from './controls/input/InputDate';
export { InputSize, InputStatus, InputType, InputVariant } from './controls/input/enumerations';
export { Switch } from './controls/switch/Switch';
export { Checkbox } from './controls/checkbox/Checkbox';
export { Label } from './controls/label/Label';
export { Upload } from './controls/upload/Upload';
export { HubSelect as Select } from './controls/option-list-select/selectVariants';
export { SelectAlignment, SelectPlacement, SelectWidthType } from './controls/option-list-select/enumerations';

// Overlays
export { SelectProvider } from './overlays/select/SelectProvider';
export { Drawer } from './overlays/drawer/Drawer';
export { DrawerPlacement } from './overlays/drawer/DrawerPlacement';
export { ContextMenuOption } from './overlays/context-menu/ContextMenuOption';
export { SectionHeader } from './overlays/context-menu/SectionHeader';
export { SubMenuHeader } from './overlays/context-menu/SubMenuHeader';
export { Tooltip } from './overlays/tooltip/Tooltip';
export {
  TooltipArrowPlacement,
  TooltipHorizontalPlacement,
  TooltipPlacement,
  TooltipType,
} from './overlays/tooltip/enumerations';
export { ToastProvider } from './overlays/toast/ToastProvider';
export { useToastDispatch } from './overlays/toast/ToastContext';
export { useToasts } from './overlays/toast/useToasts';
export { ToastAction, ToastAlignment, ToastPlacement, ToastSeverity } from './overlays/toast/enumerations';
export { BaseModal } from './overlays/modal/BaseModal';
export { Modal } from './overlays/modal/Modal';
export { ModalProvider } from './overlays/modal/ModalProvider';
export { ModalSize } from './overlays/modal/enumerations';
export { fixedPosition as fixedToWindow } from './overlays/layer/FullScreenView';

// Data display
export { getInertProps } from './display/getInertProps';
export { Spinner } from './display/spinner/Spinner';
export { SpinnerSize, SpinnerVariant } from './display/spinner/enumerations';
export { Tabs } from './display/tabs/Tabs';
export { Tab } from './display/tabs/Tab';
export { Banner } from './display/banner/Banner';
export { BannerType } from './display/banner/BannerType';
export { InlineNotification } from './display/inline-notification/InlineNotification';
export { InlineNotificationStatus, InlineNotificationType } from './display/inline-notification/enumerations';
export { Accordion } from './display/accordion/Accordion';
export { Collapsible } from './display/collapsible/Collapsible';
export { CurrencyPill } from './display/currency-pill/CurrencyPill';
export { Table } from './display/table/Table';
export { type TableColumn } from './display/table/columns';
export { ColumnType, TableVariant } from './display/table/enumerations';
export { Pagination } from './display/pagination/Pagination';
export { PaginationVariant } from './display/pagination/PaginationVariant';
export { ProgressBar } from './display/progress-bar/ProgressBar';
export { ProgressBarStepStatus } from './display/progress-bar/ProgressBarStepStatus';
export { ProgressStepper } from './display/progress-stepper/ProgressStepper';
export { ProgressStepperDirection, ProgressStepperState } from './display/progress-stepper/enumerations';
export { SidebarSectionItem } from './display/sidebar-items/SidebarSectionItem';
export { SidebarSubsectionItem } from './display/sidebar-items/SidebarSubsectionItem';
export { MarginBar } from './display/margin-bar/MarginBar';
