namespace Brimvale.Desktop.Tests.Battle;

/// <summary>Every hero of the roster, through the real screens. The balance program's <c>sessions</c> does the same at length.</summary>
public sealed class HeroSessionTests
{
    const int Chapter = 6;

    public static TheoryData<string> Heroes => [.. TestGame.HeroNames()];

    [Theory]
    [MemberData(nameof(Heroes))]
    public void AHeroComesThroughWildPressingAndRestarts(string hero)
    {
        using var session = new RoughSession(Chapter, seed: 1, hero: hero) { SecondsBetweenFrenzies = 30, SecondsBetweenRestarts = 180 };
        session.Play(battles: 1);
    }
}
