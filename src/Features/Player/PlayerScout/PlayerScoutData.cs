/*
 * Holds what is known of one scouted player. The reader and the service fill it piece by piece,
 * and a null stands for a part that is not known yet.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Players;

namespace Brimvale.Features.PlayerScout;

public sealed class PlayerScoutData : IPlayerScoutData
{
    public int? PlayerBlueStarLevel;
    public int? MaxChapterLevel;
    public IHeroDefinition? SelectedHeroDefinitionID;
    public int? HeroLevel;
    public List<PlayerScoutItem> GearItems = [];
    public ITolvatGuild? Guild;

    /// <summary>
    /// Covers the saves only; a guild request may still be running when this is false.
    /// </summary>
    public bool IsLoading { get; set; }
    /// <summary>
    /// True if the latest read could parse all four documents.
    /// </summary>
    public bool IsComplete { get; set; }

    public int? GetMaxChapterLevel() => MaxChapterLevel;
    public int? GetPlayerBlueStarLevel() => PlayerBlueStarLevel;
    public IHeroDefinition? GetSelectedHeroDefinitionID() => SelectedHeroDefinitionID;
    public int? GetHeroLevel() => HeroLevel;
    public IReadOnlyList<PlayerScoutItem> GetEquippedGearItems() => GearItems;
    public ITolvatGuild? GetGuild() => Guild;
}
