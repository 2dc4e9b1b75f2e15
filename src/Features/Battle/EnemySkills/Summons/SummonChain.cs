namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Counts the first-turn summons under way in a battle, so that one which sets off another cannot go on for ever.</summary>
public sealed class SummonChain
{
    public int Depth { get; private set; }

    public void Run(Action summon)
    {
        Depth++;
        try
        {
            summon();
        }
        finally
        {
            Depth--;
        }
    }
}
