namespace Brimvale.Desktop.Tests;

/// <summary>The balance program lives whole months; this keeps its player able to, whatever happens to their machines.</summary>
public sealed class CareerTests
{
    [Theory]
    [InlineData(ECareerTrouble.PowerCuts)]
    [InlineData(ECareerTrouble.TwoMachines)]
    public void TwoEveningsEarnChaptersLevelsAndStrength(ECareerTrouble trouble)
    {
        using var career = new Career(seed: 1, trouble: trouble);
        career.LiveADay();
        career.LiveADay();

        var figures = career.Days[^1];
        Assert.InRange(figures["chapters won"], 3, 8);
        Assert.InRange(figures["player level"], 4, 9);
        Assert.InRange(figures["stats"], 1.3, 3);
    }
}
