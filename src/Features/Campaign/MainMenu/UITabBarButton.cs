using Brimvale.Common.Audio;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.MainMenu;

/// <summary>One tab: icon and name, or a lock that says what opens it. The open tab grows onto a raised plate.</summary>
public sealed class UITabBarButton : Component
{
    const float TipSeconds = 1.5f;

    public EMainMenuPanels PanelType;

    SceneObject _face;
    SceneObject _highlight;
    SceneObject _lock;
    float _scale = 1.4f;
    float _duration = 0.2f;

    ITutorialService _tutorialService;
    IPopupTextMessageService _messages;
    IAudioService _audio;
    Action? _onClick;

    public bool IsLocked => _lock.ActiveSelf;

    void Construct(ITutorialService tutorialService, IPopupTextMessageService messages, IAudioService audio) =>
        (_tutorialService, _messages, _audio) = (tutorialService, messages, audio);

    public void Initialize(Action onClick, bool isBuilt)
    {
        _onClick = onClick;
        var isUnlocked = PanelType == EMainMenuPanels.Fight || (isBuilt && _tutorialService.IsTabUnlocked(PanelType));
        _lock.SetActive(!isUnlocked);
        _face.SetActive(isUnlocked);
    }

    public void SetSelected(bool isSelected)
    {
        _highlight.SetActive(isSelected);

        // The plate is wider than a tab, and must lie over its neighbours.
        if (isSelected) Object.SiblingIndex = int.MaxValue;
        _face.Transform.KillTweens();
        _face.Transform.ScaleTo(isSelected ? _scale : 1, _duration).Eased(Ease.EaseOutBack).InRealTime();
    }

    void BUTTON_OnClick()
    {
        if (IsLocked) OnLockClick();
        else _onClick?.Invoke();
    }

    void OnLockClick()
    {
        _lock.Transform.KillTweens(complete: true);
        _lock.Transform.PunchRotation(30, 0.5f).InRealTime();
        _audio.PlaySfx("error");
        _messages.ShowMessage(_tutorialService.GetUnlockTip(PanelType), TipSeconds);
    }
}
