using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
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
    IMainChapterService _chapters;
    IPopupTextMessageService _messages;
    IAudioService _audio;
    Action? _onClick;

    public bool IsLocked => _lock.ActiveSelf;

    bool IsUnlockedByTutorial => PanelType switch
    {
        EMainMenuPanels.Shop => _chapters.GetTopCompletedChapter() + 1 >= _tutorialService.GetChapterIndexForShop(),
        EMainMenuPanels.Gear => _tutorialService.GetIsGearCompleted(),
        EMainMenuPanels.Heroes => _tutorialService.GetIsHeroesCompleted(),
        EMainMenuPanels.Guilds => _tutorialService.GetIsGuildCompleted(),
        EMainMenuPanels.EndGame => _tutorialService.GetPantheonStartCollectingStarsCompleted(),
        EMainMenuPanels.Deck => _tutorialService.GetIsCardUpgradeCompleted(),
        _ => true,
    };

    string UnlockTip => PanelType switch
    {
        EMainMenuPanels.Shop => _tutorialService.GetShopUnlockTip(),
        EMainMenuPanels.Gear => _tutorialService.GetGearUnlockTip(),
        EMainMenuPanels.Heroes => _tutorialService.GetHeroesUnlockTip(),
        EMainMenuPanels.Guilds => _tutorialService.GetGuildsUnlockTipRevamp(),
        EMainMenuPanels.EndGame => _tutorialService.GetEndGameUnlockTipRevamp(),
        EMainMenuPanels.Deck => _tutorialService.GetDeckUnlockTipRevamp(),
        _ => "",
    };

    void Construct(ITutorialService tutorial, IMainChapterService chapters, IPopupTextMessageService messages, IAudioService audio) =>
        (_tutorialService, _chapters, _messages, _audio) = (tutorial, chapters, messages, audio);

    public void Initialize(Action onClick, bool isBuilt)
    {
        _onClick = onClick;
        SetLockForTutorialActive(!isBuilt || !IsUnlockedByTutorial);
    }

    /// <summary>The lock takes the place of icon, name and badge.</summary>
    public void SetLockForTutorialActive(bool active)
    {
        _lock.SetActive(active);
        _face.SetActive(!active);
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
        _messages.ShowMessage(UnlockTip, TipSeconds);
    }
}
