/*
 * Chooses the picture on the guild button and rocks it while its badge is active. Guild and raid
 * changes both lead to OnGuildChanged, which picks a template, and Show swaps it in. A player
 * without a guild triggers a quiet fetch whenever the button is enabled or the application regains
 * focus. Subscriptions last from creation to destruction, so the picture is kept up to date even
 * while the button is disabled.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Notifications;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The picture on the guild's button at home: the raid's boss while there is one, else the guild's emblem.</summary>
public sealed class UIGuildShortcutRevamp : Component
{
    const float SecondsBetweenRocks = 6, RockDegrees = 6;

    /// <summary>What a player without a guild sees.</summary>
    Image _noGuildParent;

    SceneObject _visualParent;
    INotificationProvider _badge;

    IGuildService _guilds;
    IGuildBossRaidService _raid;
    IInstantiator _instantiator;
    IGuildBossRaidVisualConfig? _raidLooks;
    /// <summary>
    /// Never cleared, so the fetch in OnGuildChanged happens at most once in the life of this
    /// component.
    /// </summary>
    bool _requestedInitialGuildFetch;
    Template? _shown;
    double _nextRock;

    void Construct(IGuildService guilds, IGuildBossRaidService raid, IInstantiator instantiator,
        IGuildBossRaidVisualConfig? raidLooks = null) =>
        (_guilds, _raid, _instantiator, _raidLooks) = (guilds, raid, instantiator, raidLooks);

    protected override void OnCreated()
    {
        _guilds.OnGuildChanged += OnGuildChanged;
        _raid.OnDataChanged += OnGuildChanged;
        World.Application.FocusChanged += OnFocusChanged;
        OnGuildChanged();
    }

    protected override void OnEnabled() => RefreshGuildStateIfNoGuild();

    protected override void OnDestroyed()
    {
        _guilds.OnGuildChanged -= OnGuildChanged;
        _raid.OnDataChanged -= OnGuildChanged;
        World.Application.FocusChanged -= OnFocusChanged;
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime < _nextRock) return;
        // The next time is set before the badge is asked, so the badge is looked at once in six
        // seconds, and one that lights up just after a look waits for the next.
        _nextRock = Clock.RealTime + SecondsBetweenRocks;
        if (!_badge.IsNotificationActive()) return;
        // Finishing the earlier rock first keeps the new one from starting at a tilted angle.
        _noGuildParent.Transform.KillTweens(complete: true);
        _noGuildParent.Transform.PunchRotation(RockDegrees, 0.8f, vibrato: 6).InRealTime();
    }

    void OnFocusChanged(bool hasFocus)
    {
        // This handler stays attached while the button is disabled, hence the test; OnEnabled
        // makes the same request later.
        if (hasFocus && IsActiveAndEnabled) RefreshGuildStateIfNoGuild();
    }

    /// <summary>Somebody may have let the player in meanwhile.</summary>
    void RefreshGuildStateIfNoGuild()
    {
        if (_guilds.FeatureIsUnlocked && !_guilds.HasGuild()) _guilds.FetchGuildData(null, null, displayError: false);
    }

    void OnGuildChanged()
    {
        // The player is known to have a guild, but its handler isn't loaded yet. The flag is set
        // before the request, so a change raised by the fetch itself can't start another.
        if (_guilds.GetPlayerGuildHandler() == null && _guilds.HasGuild() && !_requestedInitialGuildFetch)
        {
            _requestedInitialGuildFetch = true;
            _guilds.FetchGuildData(null, null, displayError: false);
        }

        var raid = _raid.GetBossRaidData();
        // Who has left still has the raid's last news.
        if (!_guilds.HasGuild()) Show(null);
        else if (raid.IsWorthAVisit && _raidLooks != null)
            Show(_raidLooks.GetBossConfig(raid.BossID).ShortcutPrefab);
        else Show(EmblemOfKnownGuild()?.ShortcutPrefab);
    }

    /// <summary>The emblem is known from the last time, before the guild itself has been loaded.</summary>
    IGuildAvatarBackgroundDefinition? EmblemOfKnownGuild()
    {
        var known = _guilds.GetUserGuildInfo();
        return _guilds.GetConfig().FindAvatarDefinition(known.GetMainIconID(), known.GetBackgroundIconID()).GetBackground();
    }

    void Show(Template? picture)
    {
        // Must come before the early return: _shown starts as null, so a first Show(null) goes no
        // further, yet the picture for players without a guild has to appear.
        _noGuildParent.Alpha = picture == null ? 1 : 0;
        if (picture == _shown) return;
        _shown = picture;
        // Iterates over a copy, because destroying a child may change the list of children.
        foreach (var child in _visualParent.Children.ToArray()) child.Destroy();
        if (picture != null) _instantiator.Instantiate(picture, _visualParent);
    }
}
