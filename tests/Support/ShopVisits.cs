using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;

namespace Brimvale.Testing;

public static class ShopVisits
{
    public const int ChaptersToTheShop = 5;

    /// <summary>Raises the player to the level that opens a feature, unannounced. That of gear opens every shelf.</summary>
    public static TestGame WithLevelOf(this TestGame game, FeatureEnum feature)
    {
        var levels = game.Get<IPlayerLevelService>();
        var level = levels.GetFeatureUnlockLevel(feature);
        levels.SetLastLevelSeen(level);
        levels.SetOpenedRewards(level + 1);
        game.Get<IBlueStarsService>().SetAmount(levels.GetRequiredStarsAtLevel(level));
        return game;
    }

    /// <summary>Scrolls the open shop to an object of that name, and returns it.</summary>
    public static Box ScrollShopTo(this TestGame game, string name)
    {
        var shelves = game.Player.Find<ScrollView>("shelves");
        var goal = shelves.GetComponentsInChildren<Box>().First(box => box.Object.Name == name);
        game.World.Interface.UpdateLayout();
        shelves.ScrollTo(goal, glide: false);
        if (goal.Object.Parent!.GetComponentInParent<ScrollView>() is { } strip && strip != shelves) strip.ScrollTo(goal, glide: false);
        game.World.Step();
        return goal;
    }

    /// <summary>What sells a tile of the shop; the tile itself if it is all one button.</summary>
    public static Box PriceOf(Box tile) => tile.GetComponentsInChildren<Box>().FirstOrDefault(box => box.Object.Name == "buy") ?? tile;

    /// <summary>Brings all that goods are spent on to its top: every hero, card, piece of gear, pet and troop.</summary>
    public static void GiveEverything(this TestGame game)
    {
        var (gear, forge, pets) = (game.Get<IGearService>(), game.Get<IGearEnhanceService>(), game.Get<IPetsService>());
        game.Get<ITutorialService>().SetIsPetsCompleted(true);
        foreach (var hero in game.Get<IHeroesService>().GetHeroServiceItems())
        {
            hero.Unlock();
            hero.SetLevel(hero.GetMaxLevel());
        }
        game.GiveAllCardsAndCharms();
        var topLevel = gear.AllRarityDefinitions.Max(rarity => rarity.MaxLevel);
        foreach (var slot in Enum.GetValues<GearSlotType>()) gear.SetSlotLevel(slot, topLevel);
        foreach (var piece in gear.SGradeGearDefinitions.Select(gear.AddSGradeItem).ToList())
            while (forge.SGearCanBeEnhanced(piece)) forge.EnhanceWithoutConsuming(piece);
        foreach (var pet in pets.AllPets.ToList())
        {
            pet.AddCopies(1);
            pet.DEBUG_LevelUpToMax();
        }
        game.World.Run(1.1f);
    }

    /// <summary>What a player of half a year has finished; all else goes on for years.</summary>
    public static void GiveAllCardsAndCharms(this TestGame game)
    {
        foreach (var card in game.Get<ICardUpgradeService>().GetAllItems(ECardUpgradePoolScope.CoreOnly))
            card.AddShards(card.GetMissingShardsForMaxLevel());
        game.Get<ICharmKeysService>().SetAmount(1_000_000);
        foreach (var troop in game.Get<IPantheonUnitsService>().AllUnits)
            foreach (var slot in troop.AllModifierSlots) slot.TryUnlock(_ => { });
    }
}
