using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>One screen of a tour, and the way there from the screen before.</summary>
/// <param name="Presses">Names of buttons with blanks between them; "Escape" is the key.</param>
/// <param name="Before">What has to happen first, such as a reward that arrives.</param>
/// <param name="Seconds">How long the screen takes to show all that it has.</param>
public sealed record Stop(string Screen, string Presses = "", Action<TestGame>? Before = null, float Seconds = 1);

/// <summary>
/// A feature's screens, as a player reaches them from home. <see cref="TourTests"/> finds every subclass, reads each screen in all
/// languages, and presses wildly on it.
/// </summary>
public abstract class Tour
{
    const float SecondsToSettle = 2;

    public abstract Stop[] Stops { get; }

    public virtual bool IsTranslated => true;

    protected virtual int ChaptersWon => 3;

    public static Dictionary<string, Tour> All() => typeof(Tour).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Tour)) && !type.IsAbstract)
        .ToDictionary(type => type.Name, type => (Tour)Activator.CreateInstance(type)!);

    public TestGame Start(Action<Container>? bind = null)
    {
        var game = new TestGame(bind: services =>
        {
            Bind(services);
            bind?.Invoke(services);
        }).AtHome(ChaptersWon);
        game.World.Run(SecondsToSettle);
        return game;
    }

    public static void GoTo(Stop stop, TestGame game, Action? beforePress = null, Action<string>? afterPress = null)
    {
        stop.Before?.Invoke(game);
        foreach (var press in stop.Presses.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            beforePress?.Invoke();
            if (press == "Escape") game.Player.Back();
            else game.Player.PressWhenReady(press);
            afterPress?.Invoke(press);
            game.World.Run(0.5f);
        }

        game.World.Run(stop.Seconds);
    }

    /// <summary>Adds to the program's container: a configuration with the feature's switch on, for example.</summary>
    protected virtual void Bind(Container services) { }
}
