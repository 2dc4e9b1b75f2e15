using Brimvale.Common.Definitions;
using Brimvale.Common.Players;

namespace Brimvale.Common.Customization;

/// <summary>The player's cosmetics.</summary>
public interface ICustomizationService
{
    event Action? OnEquippedAvatarChanged;
    event Action? OnEquippedFrameChanged;

    ICustomizationServiceItem EquippedBallsSkin { get; }
    ICustomizationServiceItem EquippedAvatar { get; }
    ICustomizationServiceItem EquippedFrame { get; }

    IPlayerCustomizationInfo GetPlayerCustomizationInfo();
    IPlayerAvatarDefinition? GetAvatarDefinitionById(string id);
    IPlayerFrameDefinition? GetFrameDefinitionById(string id);
}

public interface ICustomizationServiceItem
{
    IDefinitionIdProvider Definition { get; }
}

/// <summary>A widget that draws any player's avatar in its frame.</summary>
public interface IPlayerAvatarWithFrame
{
    void ShowPlayer(IPlayerCustomizationInfo player);
}
