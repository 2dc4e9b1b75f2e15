using Brimvale.Common.Customization;

namespace Brimvale.Common.Players;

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
