using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

/// <summary>A part of the raid's screens that is drawn anew whenever there is news of the raid.</summary>
public abstract class RaidView : Component
{
    protected IGuildBossRaidService RaidService { get; private set; }
    protected IGuildBossRaidData Raid => RaidService.GetBossRaidData();

    void Construct(IGuildBossRaidService raidService) => RaidService = raidService;

    public abstract void Refresh();

    protected override void OnEnabled()
    {
        RaidService.OnDataChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => RaidService.OnDataChanged -= Refresh;
}
