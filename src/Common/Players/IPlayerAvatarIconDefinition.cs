using Brimvale.Common.Definitions;
using Brimvale.Common.Heroes;

namespace Brimvale.Common.Players;

/// <summary>A picture that a player can choose for their profile.</summary>
public interface IPlayerAvatarIconDefinition : IDefinitionIdProvider
{
    string GetIcon();
    Color GetIconBackgroundColor();
    bool IsUnlockedByDefault();
    PlayerAvatarIconUnlockCondition GetUnlockCondition();
}

/// <summary>What a player must achieve to get a profile picture.</summary>
public sealed class PlayerAvatarIconUnlockCondition
{
    ConditionType _conditionType;
    HeroDefinition? _heroDefinition;

    public enum ConditionType { None, HeroUnlocked, TimedEvent, GuildBossRaid, InfiniteWaves }

    public ConditionType GetConditionType() => _conditionType;
    public IHeroDefinition? GetHeroDefinition() => _heroDefinition;

    public void Validate()
    {
        if (_conditionType != ConditionType.HeroUnlocked || _heroDefinition != null) return;
        throw new InvalidDataException("PlayerAvatarIconUnlockCondition: HeroDefinition is null or not of type HeroDefinition");
    }
}
