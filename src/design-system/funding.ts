/** Design system entry point for the funding flows. */

// Foundations
export { PembloProvider } from './PembloProvider';
export { PortalProvider } from './foundations/portal/PortalProvider';
export { SegmentProvider, useSegment } from './foundations/analytics/SegmentProvider';
export { uuid as generateUUID } from '~/platform/random';
export { useHover } from './foundations/interaction/useHover';
export { useTheme } from './foundations/theme/useTheme';
export { GridBasis, GridVariant } from './foundations/theme/grid';
export { ThemeZone, Zone } from './foundations/theme/zones';
export { ThemeProvider, ZoneProvider } from './foundations/theme/ThemeProvider';
export { Theme } from './foundations/theme/Theme';
export { Color } from './foundations/theme/Color';
export { hexToRgba } from './foundations/theme/hexToRgba';
export { Locale } from './foundations/locale/Locale';
export { PembloLocaleProvider as LocaleProvider } from './foundations/translations/PembloLocaleProvider';
export { formatNumber } from './foundations/locale/numbers';
export { CurrencyCode, formatCurrencyNumber, getCurrencyFormatDetails } from './foundations/locale/currency';
export { Icon } from './foundations/icons/Icon';
export { IconName } from './foundations/icons/IconName';
export { IconSize } from './foundations/icons/IconSize';
export { Box } from './foundations/box/Box';
export { ContentColumn } from './foundations/box/ContentColumn';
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
export { LogoVariant } from './foundations/logo/LogoVariant';
export { AnimatedLinearGradient } from './foundations/gradient/AnimatedLinearGradient';
export { GradientDirection } from './foundations/gradient/enumerations';

// Controls
export { ButtonWithDisabledTestID as Button } from './controls/button/ButtonWithDisabledTestID';
export { ButtonSize, ButtonType, IconPosition } from './controls/button/enumerations';
export { Badge } from './controls/badge/Badge';
export { BadgeAlignment, BadgeSize, BadgeType } from './controls/badge/enumerations';
export { SegmentedControl } from './controls/segmented-control/SegmentedControl';
export { SegmentedControlSize } from './controls/segmented-control/enumerations';
export { Link } from './controls/link/Link';
export { LinkType } from './controls/link/LinkType';
export { Input } from './controls/input/Input';
export { InputSize, InputStatus, InputType, InputValueAligment, InputVariant } from './controls/input/enumerations';
export { Switch } from './controls/switch/Switch';
export { Checkbox } from './controls/checkbox/Checkbox';
export { Label } from './controls/label/Label';
export { RadioButtonsGroup } from './controls/radio-buttons-group/RadioButtonsGroup';
export { Copy } from './controls/copy/Copy';
export { CopyType } from './controls/copy/CopyType';
export { useCopyToClipboard } from './controls/copy/useCopyToClipboard';
export { FundingSelect as Select } from './controls/option-list-select/selectVariants';
export { SelectAlignment, SelectPlacement, SelectWidthType } from './controls/option-list-select/enumerations';

// Overlays
export { SelectProvider } from './overlays/select/SelectProvider';
export { ContentBehindOverlay } from './overlays/layer/ContentBehindOverlay';
export { DoubleTapCover } from './foundations/root/DoubleTapCover';
export { DoubleTapShield } from './foundations/root/DoubleTapShield';
export { Drawer } from './overlays/drawer/Drawer';
export { DrawerPlacement } from './overlays/drawer/DrawerPlacement';
export { Tooltip } from './overlays/tooltip/Tooltip';
export { TooltipInPortal } from './overlays/tooltip/TooltipInPortal';
export { TooltipArrowPlacement, TooltipPlacement, TooltipType } from './overlays/tooltip/enumerations';
export { ToastProvider } from './overlays/toast/ToastProvider';
export { useToastDispatch } from './overlays/toast/ToastContext';
export { useToasts } from './overlays/toast/useToasts';
export { ToastAction, ToastAlignment, ToastPlacement, ToastSeverity } from './overlays/toast/enumerations';
export { BaseModal } from './overlays/modal/BaseModal';
export { Modal } from './overlays/modal/Modal';
export { ModalProvider } from './overlays/modal/ModalProvider';
export { ModalSize } from './overlays/modal/enumerations';

// Data display
export { Spinner } from './display/spinner/Spinner';
export { SpinnerSize, SpinnerVariant } from './display/spinner/enumerations';
export { Tabs } from './display/tabs/Tabs';
export { Tab } from './display/tabs/Tab';
export { Banner } from './display/banner/Banner';
export { BannerType } from './display/banner/BannerType';
export { InlineNotification } from './display/inline-notification/InlineNotification';
export { InlineNotificationStatus, InlineNotificationType } from './display/inline-notification/enumerations';
export { Accordion } from './display/accordion/Accordion';
export { Table } from './display/table/Table';
export { type TableColumn } from './display/table/columns';
export { ColumnType, TableVariant } from './display/table/enumerations';
export { Pagination } from './display/pagination/Pagination';
export { PaginationVariant } from './display/pagination/PaginationVariant';
