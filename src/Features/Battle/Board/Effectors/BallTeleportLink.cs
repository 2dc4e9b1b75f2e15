/*
 * Pairs the first two teleports found among its children, each of which asks here for the other.
 */
namespace Brimvale.Features.Battle.Board;

/// <summary>Makes twins of the two teleports that are written in it.</summary>
[Element("TeleportPair")]
public sealed class BallTeleportLink : Component
{
    public BallTeleport? GetOtherTeleport(BallTeleport teleport)
    {
        var teleports = GetComponentsInChildren<BallTeleport>();
        var index = teleports.IndexOf(teleport);
        if (index < 0) Log.Error("BallTeleportLink: GetOtherTeleport: teleport not found");
        if (index > 1) Log.Error("BallTeleportLink: RegisterTeleport: no free slots");
        // With indices 0 and 1, 1 - index is the other one. A lone teleport gets null without an
        // error.
        return index is 0 or 1 && teleports.Count > 1 ? teleports[1 - index] : null;
    }
}
