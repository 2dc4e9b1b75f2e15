namespace Brimvale.UI.Guilds;

/// <summary>The raid's gate in the guild's yard: it shows whether there is a boss behind it.</summary>
public sealed class UIGuildBossRaidHUBShortcut : RaidView
{
    SceneObject _enableDock;
    SceneObject? _disableDock;

    public override void Refresh()
    {
        _enableDock.SetActive(Raid.IsWorthAVisit);
        _disableDock?.SetActive(!Raid.IsWorthAVisit);
    }
}
