using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Popups;

public interface IUITopDialogPopupsPanel : IPanelAboveLessons;

public sealed class TopDialogPopupsPanelData(bool interactable, string rightImage, string text, string talkerNameRight) : UIPanelData
{
    public bool Interactable { get; } = interactable;
    public string RightImage { get; } = rightImage;
    public string Text { get; } = text;
    public string TalkerNameRight { get; } = talkerNameRight;
    public Action? OnClose { get; set; }
}
