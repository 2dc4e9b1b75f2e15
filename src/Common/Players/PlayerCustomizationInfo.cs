using Brimvale.Common.Definitions;

namespace Brimvale.Common.Players;

public interface IPlayerAvatarDefinition : IDefinitionIdProvider;

public interface IPlayerFrameDefinition : IDefinitionIdProvider;

/// <summary>The avatar and frame that a player has chosen, if any.</summary>
public interface IPlayerCustomizationInfo
{
    IPlayerAvatarDefinition? GetAvatarDefinition();
    IPlayerFrameDefinition? GetFrameDefinition();
}

public class PlayerCustomizationInfo(IPlayerAvatarDefinition? avatar, IPlayerFrameDefinition? frame) : IPlayerCustomizationInfo
{
    public IPlayerAvatarDefinition? GetAvatarDefinition() => avatar;
    public IPlayerFrameDefinition? GetFrameDefinition() => frame;
}
