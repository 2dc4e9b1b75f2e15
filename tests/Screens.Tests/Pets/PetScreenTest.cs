/*
 * Gives a pet test its own game, already at home with the pets in reach, and the helpers that
 * drive it and read the screen.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;

namespace Brimvale.Screens.Tests.Pets;

/// <summary>A player who has just reached the pets.</summary>
public abstract class PetScreenTest : IDisposable
{
    protected TestGame Game { get; } = new TestGame().AtHome(chaptersWon: 3).WithMine();
    protected InterfaceDriver Player => Game.Player;
    protected IPetsService Pets => Game.Get<IPetsService>();
    protected IPetsSummonService Summons => Game.Get<IPetsSummonService>();
    protected IPetEggsService Eggs => Game.Get<IPetEggsService>();

    public void Dispose()
    {
        // The test framework disposes of the object after each test, so an error the game noted
        // fails even a test whose own assertions passed.
        Game.ThrowOnErrors();
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Enter()
    {
        Press("heroesTab", "heroPets");
        Game.World.Run(0.5f);
    }

    protected IPetServiceItem Own(string id, int copies = 1)
    {
        var pet = Pets.GetPetServiceItem(id)!;
        pet.AddCopies(copies);
        return pet;
    }

    protected void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Player.PressWhenReady(button);
            // Time passes in the game only while it is run, so each press gets half a second to
            // take effect before the next button is sought.
            Game.World.Run(0.5f);
        }
    }

    protected string Read(string name) => Player.Find<Text>(name).PlainText;

    protected bool Plays(string recipe) =>
        Game.World.Effects.Playing.Any(effect => effect.Recipe == Game.World.Effects.Recipes.Get(recipe));

    protected void Snap(string name) => Game.World.Snap($"pets/{name}");
}
