namespace Brimvale.Common.Guild;

/// <summary>How far a guild has come with one achievement.</summary>
public interface IGuildAchievementInfo
{
    string AchievementId { get; }
    long Progress { get; }
}
