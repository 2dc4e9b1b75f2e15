namespace Brimvale.Common.Pantheon;

/// <summary>The lessons of the first league match.</summary>
public enum EPantheonBattleTutorialStep
{
    BattleRules = 0, SkillSelection = 1, VictoryWaves = 2, EnergyInfo = 3, Allies = 4, Foes = 5, PowerMultiplier = 6,
    YouRivalLabels = 7, AlliesFoesLabels = 8,
}
