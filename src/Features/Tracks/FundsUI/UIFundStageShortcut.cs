/*
 * Shows one stage as a button and hands that stage to the callback when clicked. The subscription
 * taken in Show keeps the dot and check mark current until another stage replaces it or the button
 * is destroyed.
 */
using Brimvale.Common.Funds;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Funds;

/// <summary>A stage's button on its fund's panel.</summary>
public sealed class UIFundStageShortcut : Component
{
    SceneObject _checkMark, _pressedState, _notificationDot;
    Text _nameText;

    IFundStageServiceItem? _stage;
    Action<IFundStageServiceItem>? _onClicked;

    /// <summary>
    /// A hidden button can keep its old pressed mark, so only a visible one counts.
    /// </summary>
    public bool IsPressed => Object.ActiveSelf && _pressedState.ActiveSelf;

    public void Show(IFundStageServiceItem stage, bool isPressed, Action<IFundStageServiceItem> onClicked)
    {
        // Without this, repeated Show calls would pile up handlers, and an old stage could still
        // change the marks.
        _stage?.OnClaimStateChanged -= ShowNotification;
        (_stage, _onClicked, Object.Name) = (stage, onClicked, $"stage{stage.StageNumber}");
        stage.OnClaimStateChanged += ShowNotification;
        _nameText.SetKey(stage.DisplayName.Key, stage.StageNumber);
        _pressedState.SetActive(isPressed);
        ShowNotification(stage);
    }

    protected override void OnDestroyed() => _stage?.OnClaimStateChanged -= ShowNotification;

    void BUTTON_OnClick() => _onClicked?.Invoke(_stage!);

    void ShowNotification(IFundStageServiceItem stage)
    {
        _notificationDot.SetActive(stage.IsClaimable);
        _checkMark.SetActive(stage.IsPassed && !stage.IsClaimable);
    }
}
