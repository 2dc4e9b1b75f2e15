using Brimvale.Common.Customization;

namespace Brimvale.Common.Players;

/// <summary>Names and dresses the game's own rivals. The same id gives the same one on every device, for thirty days at a time.</summary>
public interface IMultiplayerBotsService
{
    /// <param name="currentDate">The server's; as the months go by, bots wear newer things.</param>
    MultiplayerBotInfo GenerateBotInfo(string playerId, DateTime currentDate);
}

public sealed record MultiplayerBotInfo(string Name, IPlayerAvatarIconDefinition? AvatarIconDefinition,
    IPlayerAvatarDefinition? CustomizationAvatarDefinition, IPlayerFrameDefinition? CustomizationFrameDefinition);
