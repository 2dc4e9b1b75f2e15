using Brimvale.Common.PlayerLevel;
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
}
