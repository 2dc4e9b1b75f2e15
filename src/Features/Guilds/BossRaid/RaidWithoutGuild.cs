using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>Who has no guild any more can't enter the lair, and gets the pay for a finished raid by letter.</summary>
public sealed class RaidWithoutGuild : IDisposable
{
    readonly IGuildBossRaidService _raid;
    readonly IGuildService _guilds;
    readonly FinishedRaidPay _pay;
    readonly RaidLetters _letters;
    bool _isAsking;

    public RaidWithoutGuild(IGuildBossRaidService raid, IGuildService guilds, FinishedRaidPay pay, RaidLetters letters)
    {
        (_raid, _guilds, _pay, _letters) = (raid, guilds, pay, letters);
        raid.OnDataChanged += SettleIfAlone;
        guilds.OnGuildChanged += SettleIfAlone;
    }

    public void Dispose()
    {
        _raid.OnDataChanged -= SettleIfAlone;
        _guilds.OnGuildChanged -= SettleIfAlone;
    }

    void SettleIfAlone()
    {
        if (_isAsking || _guilds.HasGuild() || _raid.GetBossRaidData().State == EGuildBossRaidState.Disabled) return;
        _isAsking = true;

        // At the start the game may not have heard of the guild yet, and the raid may be the one before the player left.
        _guilds.FetchGuildData(() => _raid.Fetch(Settle, Stop, displayErrors: false), Stop, displayError: false);
    }

    void Settle()
    {
        if (_guilds.HasGuild()) Stop();
        else _pay.Settle(rewards => _letters.SendPay(_raid.GetBossRaidData().EventID!, rewards), Stop, displayErrors: false).LogFailure();
    }

    void Stop() => _isAsking = false;
}
