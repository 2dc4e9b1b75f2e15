/*
 * Feeds the stat displays and the power number of the shown hero, and decides when the stats are
 * visible. FollowStats fills one container with the hero's current stats and another with those of
 * his next level, both joined by the shared providers; ReleaseStats undoes this. Changes in the
 * first container animate the displays. Visibility follows the scroll menu's threshold event, and
 * StatGlimpse brings the stats back for a limited time while they are collapsed.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

public sealed partial class UIHeroTopView
{
    const float GlimpseSeconds = 1.5f;
    const float FadeSeconds = 0.15f;

    List<UiHeroPanelStatDisplay> _statDisplays = [];
    CanvasGroup _heroStatDisplayFade;
    UIScrollResponsiveTopMenu _uiScrollResponsiveTopMenu;

    readonly MetaStatsContainer _metaStatsContainer = new(), _nextLevelStats = new();
    IMetaStatsProvider[] _ownProviders = [];

    /// <summary>What every hero takes into a battle, so that the numbers here are those of the battle.</summary>
    IMetaStatsProvider[] _sharedProviders = [];
    bool _isCollapsed;
    Tween? _glimpse;

    void Construct(IBlueStarsPowerService power, IGearService gear, IPetsService? pets = null) => _sharedProviders = pets == null
        ? [power.GetMetaStatsProvider(), gear.GetMetaStatsProvider()]
        : [power.GetMetaStatsProvider(), gear.GetMetaStatsProvider(), pets.MetaStatsProvider];

    void FollowStats()
    {
        // Both containers are reused for the next hero, so the former providers and the handler go
        // first; a second call would otherwise subscribe the handler twice.
        ReleaseStats();
        _ownProviders = [_heroServiceItem.GetHeroMetaStatsProvider(), _heroServiceItem.GetHeroNextLevelMetaStatsProvider()];
        foreach (var provider in _sharedProviders.Prepend(_ownProviders[1])) _nextLevelStats.RegisterProvider(provider);
        foreach (var provider in _sharedProviders.Prepend(_ownProviders[0])) _metaStatsContainer.RegisterProvider(provider);
        foreach (var display in _statDisplays)
        {
            display.Initialize(_metaStatsContainer, _heroServiceItem, _nextLevelStats);
            display.UpdateImmediately();
        }

        _powerDisplay.DisplayValueFromSelectedHero(_heroServiceItem.GetDefinition());
        // Subscribed last, so that registering the providers above sets off no animation through
        // this handler.
        _metaStatsContainer.OnStatsChanged += UpdateAndAnimateHeroStatDisplays;
    }

    void ReleaseStats()
    {
        _metaStatsContainer.OnStatsChanged -= UpdateAndAnimateHeroStatDisplays;
        _metaStatsContainer.Dispose();
        _nextLevelStats.Dispose();
        // The shared providers are left alone, because FollowStats registers them again for the
        // next hero.
        foreach (var provider in _ownProviders.OfType<IDisposable>()) provider.Dispose();
    }

    void UpdateAndAnimateHeroStatDisplays()
    {
        _statDisplays.ForEach(display => display.UpdateAndAnimate());
        _powerDisplay.UpdateAndAnimate();
    }

    void ShowStats() => _heroStatDisplayFade.FadeTo(1, FadeSeconds);
    void HideStats() => _heroStatDisplayFade.FadeTo(0, FadeSeconds);

    void HideAndShowStats(bool goingDown)
    {
        _isCollapsed = goingDown;
        // A pending glimpse would otherwise hide the stats after the list has come back.
        _glimpse?.Kill();
        if (goingDown) HideStats();
        else ShowStats();
    }

    /// <summary>While the list has pushed the stats away, they come back for a moment whenever they change.</summary>
    void StatGlimpse()
    {
        if (!_isCollapsed) return;
        // Restarts the wait: with calls at 0 s and 1 s the stats hide at 2.5 s, not at 1.5 s.
        _glimpse?.Kill();
        ShowStats();
        _glimpse = World.Tweens.Call(GlimpseSeconds, HideStats).InRealTime().BoundTo(this);
    }
}
