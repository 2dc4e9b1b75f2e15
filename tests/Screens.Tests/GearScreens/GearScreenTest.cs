/*
 * Gives the gear tests a running game at home, short names for the player and the bag, and helpers
 * that add pieces, press buttons and run time. Waiting goes through one method that also raises
 * the game's errors, so a failure surfaces near the step that caused it.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Gear;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;

namespace Brimvale.Screens.Tests.GearScreens;

/// <summary>A player at level 5, at home.</summary>
public abstract class GearScreenTest : IDisposable
{
    /// <summary>
    /// Indexes into AllRarityDefinitions, also compared with the Rarity of a piece.
    /// </summary>
    protected const int Common = 0, Uncommon = 1, Rare = 2, Epic = 3, Mythic = 5;

    protected GearScreenTest()
    {
        // Levels count from zero here, so 4 is level 5. The level last seen is set to match.
        Game.Get<IPlayerLevelService>().SetLastLevelSeen(4);
        Game.Get<IPlayerLevelService>().SetPlayerLevel(4);
        Run(2);
    }

    protected TestGame Game { get; } = new TestGame().AtHome(chaptersWon: 3);

    protected InterfaceDriver Player => Game.Player;

    protected IGearService Bag => Game.Get<IGearService>();

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Single throws when no definition or more than one has the id, so a misspelt piece fails at
    /// once.
    /// </summary>
    protected IGearServiceItem Add(string piece, int rarity = Common) =>
        Bag.AddRegularItem(Bag.RegularGearDefinitions.Single(known => known.GetDefinitionId() == $"gear-{piece}"),
            Bag.AllRarityDefinitions[rarity]);

    protected ISGradeGearServiceItem AddS(string piece) =>
        Bag.AddSGradeItem(Bag.SGradeGearDefinitions.Single(known => known.GetDefinitionId() == $"gear-{piece}-s"));

    /// <summary>Buttons with blanks between them.</summary>
    protected void Press(string buttons, float thenWait = 0.8f)
    {
        foreach (var button in buttons.Split(' '))
        {
            Player.PressWhenReady(button, withinSeconds: 3);
            Run(thenWait);
        }
    }

    protected void Run(float seconds)
    {
        Game.World.Run(seconds);
        Game.ThrowOnErrors();
    }

    /// <summary>As after a save has come from another device: every item is a new object.</summary>
    protected void Reload()
    {
        // Found by the name of its data type: renaming GearData would make Single throw here.
        var save = Game.Get<IDataHandler>().GetRepositories().Single(known => known.GetDataToSave().GetType().Name == "GearData");
        save.OnDataFound(save.GetDataToSave());
        Run(0.5f);
    }

    protected string Words(string name) => Player.Find<Text>(name).PlainText;

    protected void Snap(string name) => Game.World.Snap($"gear/{name}");
}
