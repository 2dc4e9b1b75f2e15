using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.MainMenu;

public interface IResumeBattlePanel : IUIPanel;

/// <summary>The callback hears true when the player resumes, false when they give the battle up.</summary>
public record UIResumeBattlePanelData(Action<bool> OnClose) : UIPanelData;
