/*
 * Holds the participants of the two races as mutable objects. The constructors set who somebody is
 * and pass avatar and frame to the base class, while standings and rewards start at zero or null
 * and are written from outside. Nothing here recalculates a rank or a reward when progress
 * changes.
 */
using System.Numerics;
using Brimvale.Common.Customization;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

public enum BotType { VERY_EASY, EASY, NORMAL, HARD, VERY_HARD }

/// <summary>Somebody who takes part in a race.</summary>
public abstract class ARacePlayerInfo(bool isLocalPlayer, string playerId, string name, IPlayerAvatarIconDefinition? icon,
    IPlayerAvatarDefinition? avatar, IPlayerFrameDefinition? frame) : PlayerCustomizationInfo(avatar, frame)
{
    public string PlayerID = playerId;
    public bool IsLocalPlayer = isLocalPlayer;
    public string Name = name;
    public IPlayerAvatarIconDefinition? PlayerIconDefinition = icon;
    /// <summary>
    /// Zero until a ranking has been written.
    /// </summary>
    public int Rank;
}

public sealed class TolvatRacePlayerInfo(bool isLocalPlayer, string playerId, string name, IPlayerAvatarIconDefinition? icon,
    IPlayerAvatarDefinition? avatar, IPlayerFrameDefinition? frame) : ARacePlayerInfo(isLocalPlayer, playerId, name, icon, avatar, frame)
{
    public int TotalCollectedBalls;
    public int TierReached;
    public float RewardSharePercentage;
    public BigInteger CoinsRewardCount;
    public int DesignsRewardCount;
    public RewardDefinition? FirstReward;
    public RewardDefinition? SecondReward;
}

public sealed class ChapterRacePlayerInfo(bool isLocalPlayer, string playerId, string name, BotType botType,
    IPlayerAvatarIconDefinition? icon, IPlayerAvatarDefinition? avatar, IPlayerFrameDefinition? frame)
    : ARacePlayerInfo(isLocalPlayer, playerId, name, icon, avatar, frame)
{
    public float NewPurpleStarProgression;
    public BotType BotType = botType;
    public int LastChapterNumberShown;
    public int LastPurpleStarNumberShown;
    /// <summary>
    /// Starts as DateTime.MinValue, so a difference taken before the first star is huge.
    /// </summary>
    public DateTime LastStarCollectedTime;

    /// <summary>
    /// Only whole stars count: 2.9 gives 2. The fraction stays in the field, so small gains add up
    /// between reads.
    /// </summary>
    public int NewProgression => (int)MathF.Floor(NewPurpleStarProgression);
}

public sealed class ChapterRaceRewardData
{
    public ERewardType RewardType;
    public int Amount;
}
