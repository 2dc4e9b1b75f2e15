using Brimvale.Common.Popups;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Somebody's words at the top of the screen. Its opener closes it by calling the data's OnClose.</summary>
public sealed class UITopDialogPopupsPanel : UIPanel<TopDialogPopupsPanelData>, IUITopDialogPopupsPanel
{
    Text _text;
    Text _talkerNameTextRight;
    Image _rightIcon;
    CanvasGroup _canvaGroup;

    public override void OnShowStart()
    {
        _panelData.OnClose += Close;
        (_text.Value, _talkerNameTextRight.Value) = (_panelData.Text, _panelData.TalkerNameRight);
        _rightIcon.Sprite = _panelData.RightImage;
        _canvaGroup.Interactable = _canvaGroup.BlocksRaycasts = _panelData.Interactable;
    }

    protected override void OnHideStart() => _panelData.OnClose -= Close;
}
