namespace Brimvale.Common.Pantheon;

/// <summary>How much of a league match's two lanes is seen beside its panels.</summary>
public enum EBattleAreaVisibility { MediumVisibility = 0, BestVisibility = 1, MinVisibility = 2, FullVisibility = 3 }
