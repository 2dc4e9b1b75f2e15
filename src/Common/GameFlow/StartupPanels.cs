/*
 * Declares three panels shown around the start of the game, each as a marker interface with a data
 * class. The mode and migration data take their callbacks once, through the constructor, while the
 * compensation data is filled in by property.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GameFlow;

public interface IGameModeSelectionPanel : IUIPanel;

/// <summary>
/// Both arguments have the same type, so exchanging them compiles and runs the wrong mode's action.
/// </summary>
public sealed class UIGameModeSelectionPanelData(Action onDemoModeSelected, Action onDefaultModeSelected) : UIPanelData
{
    public Action OnDemoModeSelected { get; } = onDemoModeSelected;
    public Action OnDefaultModeSelected { get; } = onDefaultModeSelected;
}

public interface IUIRevampMigrationPanel : IUIPanel;

public sealed class UIRevampMigrationPanelData(Action? onHideEnd) : UIPanelData
{
    /// <summary>
    /// May be null, so the panel must test it before calling.
    /// </summary>
    public Action? OnHideEnd { get; } = onHideEnd;
}

public interface ICompensationPanel : IUIPanel;

public sealed class UICompensationPanelData : UIPanelData
{
    public StringWithTranslation Title { get; set; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine1 { get; set; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine2 { get; set; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine3 { get; set; } = StringWithTranslation.Empty;
    public List<IRewardInfo> Rewards { get; set; } = [];
    public bool ShowRewardPanel { get; set; }
    public Action? OnPanelClosed { get; set; }
}
