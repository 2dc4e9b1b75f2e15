/*
 * Turns the saved entries of a race into the runners that the interface shows. Build makes one
 * runner for each entry and then calls Rank, which can also be called alone to copy newer stars
 * and times into the same objects and number the places again. Both rely on Players keeping the
 * saved order, because runners and entries are matched by position.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.ChapterRace;

/// <summary>Gives the saved runners their names, faces and places.</summary>
public sealed class ChapterRaceStandings(IPlayerInfoService player, ICustomizationService wardrobe, IMultiplayerBotsService bots,
    IDateTimeService clock)
{
    /// <summary>In the saved order.</summary>
    public IReadOnlyList<ChapterRacePlayerInfo> Players { get; private set; } = [];
    public ChapterRacePlayerInfo? MyPlayer => Players.FirstOrDefault(runner => runner.IsLocalPlayer);

    IPlayerAvatarIconDefinition? OwnIcon => player.GetAvatarIconDefinition(player.GetEquippedAvatarIconId());

    public void Build(IReadOnlyList<ChapterRacePlayerData> saved)
    {
        Players = [.. saved.Select(Describe)];
        Rank(saved);
    }

    /// <param name="saved">The list that they were built from.</param>
    public void Rank(IReadOnlyList<ChapterRacePlayerData> saved)
    {
        // Zip stops at the shorter list and compares no ids, so a list in another order would hand
        // runners each other's stars without an error.
        foreach (var (view, entry) in Players.Zip(saved))
        {
            (view.NewPurpleStarProgression, view.LastStarCollectedTime) = (entry.NewPurpleStarsAmount, entry.LastStarCollectedTime);
            view.LastPurpleStarNumberShown = entry.LastPurpleStarNumberShown;
        }

        // On equal progression the earlier star wins, and places are not shared: 12, 9 and 9
        // become ranks 1, 2 and 3. A full tie keeps the saved order, as the sort is stable.
        var sorted = Players.OrderByDescending(view => view.NewProgression).ThenBy(view => view.LastStarCollectedTime);
        foreach (var (index, view) in sorted.Index()) view.Rank = index + 1;
    }

    /// <summary>
    /// Without a local player nothing happens, and the icon isn't even looked up.
    /// </summary>
    public void OnPlayerAvatarIconChanged() => MyPlayer?.PlayerIconDefinition = OwnIcon;

    ChapterRacePlayerInfo Describe(ChapterRacePlayerData entry)
    {
        if (entry.IsLocalPlayer)
        {
            var look = wardrobe.GetPlayerCustomizationInfo();
            return new(true, entry.PlayerId, player.GetPlayerName(), entry.BotType, OwnIcon, look.GetAvatarDefinition(),
                look.GetFrameDefinition());
        }

        var (name, icon, avatar, frame) = bots.GenerateBotInfo(entry.PlayerId, clock.ServerNow);
        return new(false, entry.PlayerId, name, entry.BotType, icon, avatar, frame);
    }
}
