using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.MainMenu;

/// <summary>The row of tab buttons at the foot of the hub.</summary>
public sealed class UITabBar : Component
{
    List<UITabBarButton> _buttons = [];

    /// <param name="onPanelButtonClick">Hears which tab was pressed.</param>
    /// <param name="isBuilt">Whether the game has anything to open for a tab.</param>
    public void Initialize(Action<EMainMenuPanels> onPanelButtonClick, Predicate<EMainMenuPanels> isBuilt)
    {
        foreach (var button in _buttons) button.Initialize(() => onPanelButtonClick(button.PanelType), GoHome, isBuilt(button.PanelType));

        bool GoHome()
        {
            if (FindButton(EMainMenuPanels.Fight) is not { } home || home.GetIsSelected()) return false;
            onPanelButtonClick(EMainMenuPanels.Fight);
            return true;
        }
    }

    public void SelectButton(EMainMenuPanels panelType)
    {
        foreach (var button in _buttons) button.SetSelected(button.PanelType == panelType);
    }

    public void SetLockActive(EMainMenuPanels tab, bool active) => FindButton(tab)?.SetLockForTutorialActive(active);
    public void SetNotifActive(EMainMenuPanels tab, bool active) => FindButton(tab)?.SetNotificationActive(active);
    public void SetIconAndNameActive(EMainMenuPanels tab, bool active) => FindButton(tab)?.SetIconAndNameAndNotificationActive(active);

    public (SceneObject Button, Image Icon, StringWithTranslation Name)? GetButtonInfo(EMainMenuPanels tab) =>
        FindButton(tab)?.GetButtonInfo();

    public void OverrideBehaviour(EMainMenuPanels tab, string? icon, StringWithTranslation? name, Action? onClick) =>
        FindButton(tab)?.OverrideBehaviour(icon, name, onClick);

    public void ResetOverrideBehaviour(EMainMenuPanels tab) => FindButton(tab)?.ResetOverrideBehaviour();

    /// <summary>During a lesson the other tabs don't call for attention; null lets them all again.</summary>
    public void ShowBadgesOnlyOn(EMainMenuPanels? tab)
    {
        foreach (var button in _buttons) button.SetNotificationActive(tab == null || button.PanelType == tab);
    }

    public UITabBarButton? FindButton(EMainMenuPanels panelType) => _buttons.Find(button => button.PanelType == panelType);
}
