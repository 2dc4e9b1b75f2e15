namespace Brimvale.Common.Gear;

public sealed class MilestoneInfo
{
    public int Level;
    public MetaStatsBonus Bonus = new();
}

/// <summary>The levels at which an item gains a bonus.</summary>
public sealed class MilestoneTable
{
    public List<MilestoneInfo> Milestones = [];

    public MilestoneInfo? GetMilestoneAtLevel(int level) => Milestones.Find(milestone => milestone.Level == level);

    /// <summary>The first milestone above the level that gives anything.</summary>
    public MilestoneInfo? GetNextMilestoneWithBonus(int levelStartFrom) =>
        Milestones.Find(milestone => milestone.Level > levelStartFrom && milestone.Bonus.Modifiers.Count > 0);
}
