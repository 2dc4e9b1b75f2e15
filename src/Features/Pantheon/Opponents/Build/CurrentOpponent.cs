using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>What is known of the opponent of this match; nothing while testers want the player's own build on the other side.</summary>
public sealed class CurrentOpponent(IPantheonBotSnapshotService snapshots, IPantheonCheatsService cheats)
{
    public IPantheonBotSnapshot? Snapshot => cheats.IgnoreRemoteBotData ? null : snapshots.CurrentSnapshot;
}
