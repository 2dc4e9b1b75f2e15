namespace Brimvale.Common.Battle;

/// <summary>The last battle of a mode that saves its battles.</summary>
public abstract class ResumableLevelData : ABattleLevelData
{
    /// <summary>Without this mark an ended battle could come back through a merge or an older file, and pay again.</summary>
    public bool HasEnded;

    public bool CanBeResumed() => PlayerUnitWithStats != null && !HasEnded;
}
