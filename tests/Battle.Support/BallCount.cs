using Brimvale.Common.SkillCards;

namespace Brimvale.Testing;

static class BallCount
{
    /// <summary>A battle of which only the ball count works.</summary>
    public static IBattleWithSkillCards Create()
    {
        var balls = 0;
        return Answering.As<IBattleWithSkillCards>((_, arguments) => arguments is [int count] ? balls = count : balls);
    }
}
