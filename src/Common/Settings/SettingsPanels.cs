using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Settings;

/// <summary>The settings of the main menu.</summary>
public interface ISettingsPanel : IUIPanel;

/// <summary>The settings that make sense in a battle: music, sounds and vibration.</summary>
public interface IBattleSettingsPanel : IUIPanel;

/// <summary>The list of languages.</summary>
public interface IUILanguageSelectPanel : IUIPanel;

public sealed record UISettingsPanelData(Action? OnHideEnd = null) : UIPanelData;
