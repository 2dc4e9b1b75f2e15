using Brimvale.Common.SkillCards;

namespace Brimvale.Testing;

static class BallCount
{
    /// <summary>A battle that counts balls, and leaves the cards' values as they are.</summary>
    public static IBattleWithSkillCards Create()
    {
        var balls = 0;
        return Answering.As<IBattleWithSkillCards>((call, arguments) => call switch
        {
            nameof(IBattleWithSkillCards.GetStatScalersForSkillCards) => new StatScalers(1, 1, 1),
            _ => arguments is [int count] ? balls = count : balls,
        });
    }
}
