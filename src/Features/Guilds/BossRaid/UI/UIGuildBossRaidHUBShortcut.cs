using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

/// <summary>The raid's gate in the guild's yard: it shows whether there is a boss behind it.</summary>
public sealed class UIGuildBossRaidHUBShortcut : RaidView
{
    SceneObject _enableDock;
    SceneObject? _disableDock;

    public override void Refresh()
    {
        var isRunning = Raid.State is EGuildBossRaidState.OnGoing or EGuildBossRaidState.Finished;
        _enableDock.SetActive(isRunning);
        _disableDock?.SetActive(!isRunning);
    }
}
