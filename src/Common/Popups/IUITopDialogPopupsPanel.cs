/*
 * Defines the dialog popup and its data; OnClose is optional and can be set after construction.
 */
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Popups;

public interface IUITopDialogPopupsPanel : IPanelAboveLessons;

public sealed record TopDialogPopupsPanelData(bool Interactable, string RightImage, string Text, string TalkerNameRight) : UIPanelData
{
    public Action? OnClose { get; set; }
}
