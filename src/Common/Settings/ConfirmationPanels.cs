using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Settings;

/// <summary>Asks before the device changes its account; its own sentence is the one for logging out.</summary>
public interface IConfirmationPanel : IUIPanel;

/// <summary>Asks before the account is deleted.</summary>
public interface IDeleteConfirmationPanel : IUIPanel;

public record ConfirmationPanelData(Action? OnConfirm) : UIPanelData
{
    /// <summary>The key of a sentence in place of the panel's own.</summary>
    public string? Warning { get; init; }
}

public sealed record DeleteConfirmationPanelData(Action? OnConfirm) : ConfirmationPanelData(OnConfirm);
