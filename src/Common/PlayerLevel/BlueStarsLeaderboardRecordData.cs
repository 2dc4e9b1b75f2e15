/*
 * Pairs a user id with a score, compared by value.
 */
namespace Brimvale.Common.PlayerLevel;

public readonly record struct BlueStarsLeaderboardRecordData(string UserId, long Score);
