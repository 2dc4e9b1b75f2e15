/*
 * Pairs the migration panel with an optional callback for its hiding.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GameFlow;

public interface IUIRevampMigrationPanel : IUIPanel;

public sealed record UIRevampMigrationPanelData(Action? OnHideEnd) : UIPanelData;
