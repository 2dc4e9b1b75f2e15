/*
 * Makes up a bot's name, icon, avatar and frame from a hash of its player id, so an id gives the
 * same bot as long as the config, the names and the unlocks of the date stay the same.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Players;

namespace Brimvale.Features.MultiplayerBots;

public sealed class MultiplayerBotsService(
    MultiplayerBotsConfig config, IPlayerInfoService playerInfo, ContentFolder content, ICustomizationService? customization = null)
    : IMultiplayerBotsService
{
    string[] Names => field ??= File.ReadAllText(content.PathOf($"data/player/{config.namesSource}.txt"))
        .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public MultiplayerBotInfo GenerateBotInfo(string playerId, DateTime currentDate)
    {
        // Widened to long first, as Math.Abs throws on int.MinValue. The hash is thus never
        // negative and its remainders can serve as indexes.
        var hash = Math.Abs((long)StableHash(playerId));
        var icons = playerInfo.GetAvatarIconDefinitions();
        return new MultiplayerBotInfo(
            Names[hash % Names.Length],
            icons.ElementAtOrDefault((int)(hash % Math.Max(config.GetMaxAvatarIndex(icons), 1))),
            config.GetAvatarFromHash(hash, currentDate) is { } avatar ? customization?.GetAvatarDefinitionById(avatar) : null,
            config.GetFrameFromHash(hash, currentDate) is { } frame ? customization?.GetFrameDefinitionById(frame) : null);
    }

    // A string's own hash code differs from one run to the next.
    static int StableHash(string id)
    {
        Span<int> lanes = [5381, 5381];
        // Even places feed the first lane, odd ones the second: "a" turns the first into 5381 * 33
        // ^ 97 = 177604.
        for (var i = 0; i < id.Length && id[i] != 0; i++) lanes[i % 2] = lanes[i % 2] * 33 ^ id[i];
        return lanes[0] + lanes[1] * 1566083941;
    }
}
