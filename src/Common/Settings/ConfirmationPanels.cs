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

    /// <summary>The keys of a title and of a red button that name the deed, in place of "are you sure" and "yes".</summary>
    public (string Title, string Button)? Deed { get; init; }
}

public sealed record DeleteConfirmationPanelData(Action? OnConfirm) : ConfirmationPanelData(OnConfirm);
