/*
 * Shows the onboarding prefab of the current raid's boss and leads on to the raid's panel. Showing
 * it also marks the onboarding as shown for today.
 */
using Brimvale.Common.Guild;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>Tells at home who threatens the Vale this time.</summary>
public sealed class UIGuildBossOnboardingPanel : UIPanel<UIGuildBossRaidOnboardingData>, IUIGuildBossOnboardingPanel
{
    SceneObject _bossOnboardingParent;

    IGuildBossRaidService _raid;
    IGuildBossRaidVisualConfig _looks;
    IGuildPanelHandler _panels;
    IInstantiator _instantiator;

    void Construct(IGuildBossRaidService raid, IGuildBossRaidVisualConfig looks, IGuildPanelHandler panels, IInstantiator instantiator) =>
        (_raid, _looks, _panels, _instantiator) = (raid, looks, panels, instantiator);

    public override void OnShowStart()
    {
        _raid.SetOnboardingShownToday(true);
        Refresh();
    }

    public void Refresh()
    {
        // Clears the earlier prefab first, or each further Refresh would add another beside it.
        foreach (var old in _bossOnboardingParent.Children) old.Destroy();
        _instantiator.Instantiate(_looks.GetBossConfig(_raid.GetBossRaidData().BossID).OnboardingPrefab, _bossOnboardingParent);
    }

    async Task BUTTON_Open()
    {
        // Each opening is awaited, so the hub comes before the raid's panel, and this panel closes
        // last. If an opening throws, it stays open.
        if (!_panelService.IsOpen<IUIGuildHUBScreen>()) await _panels.OpenHUBScreen(_panelData.PlayerGuildHandler);
        await _panels.OpenGuildBossRaidPanel(_panelData.PlayerGuildHandler);
        Close();
    }
}
