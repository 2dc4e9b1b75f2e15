using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Places;

/// <summary>One row of any ranking.</summary>
/// <param name="Rank">From 1; 0 for somebody who has no place yet.</param>
/// <param name="Name">As the player wrote it; empty for the nameless.</param>
public sealed record Place(int Rank, string Name, IPlayerCustomizationInfo? Face, string Score, string ScoreIcon, bool IsOwn = false)
{
    /// <summary>More than two are drawn smaller.</summary>
    public IReadOnlyList<IRewardInfo> Prizes { get; init; } = [];

    /// <summary>A small line under the name.</summary>
    public string Detail { get; init; } = "";

    /// <summary>A drawing at the row's end, such as a league's badge.</summary>
    public string? Emblem { get; init; }

    public static Place Of(IRankedUserInfo player, string score, string scoreIcon) =>
        new(player.GetRank(), player.GetUserInfo().Name, player.GetUserInfo(), score, scoreIcon, player.GetUserInfo().IsLocalPlayer);

    public void WriteNameInto(Text label) => label.ShowPlayerName(Name, IsOwn);
}
