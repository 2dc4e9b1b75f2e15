/*
 * Gives the three ways a guild admits players, OPEN being 0.
 */
namespace BackendHttp;

public enum GuildJoiningPolicy
{
    OPEN,
    JOIN_REQUEST_ONLY,
    CLOSED,
}
