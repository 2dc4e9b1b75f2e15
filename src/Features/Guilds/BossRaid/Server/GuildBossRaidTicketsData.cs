using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidTicketsData(IDateTimeService dateTimeService) : IGuildBossRaidTicketsData
{
    /// <summary>Between two free tickets.</summary>
    readonly TimeSpan _ticketRefoundDelay;

    int _tickets;
    int _heldTickets;

    public GuildBossRaidTicketsData(IDateTimeService dateTimeService, BossRaidPlayerData player, int maxTickets, int intervalMinutes)
        : this(dateTimeService)
    {
        _ticketRefoundDelay = TimeSpan.FromMinutes(Math.Max(intervalMinutes, 0));
        (_tickets, MaxTickets, PurchaseLeft) = (player.AvailableTickets, maxTickets, player.PurchaseTicketsQuantity);
        NextFreeTicketDate = player.NextFreeTicketUnix == 0
            ? dateTimeService.ServerNow + _ticketRefoundDelay
            : DateTime.UnixEpoch.AddSeconds(player.NextFreeTicketUnix);
        NextPurchaseResetDate = DateTime.UnixEpoch.AddSeconds(player.NextPurchaseResetUnix);
    }

    public int AvailableTickets => Math.Max(0, _tickets - _heldTickets);
    public int MaxTickets { get; } = 1;
    public DateTime NextFreeTicketDate { get; private set; }
    public DateTime NextPurchaseResetDate { get; }
    public int PurchaseLeft { get; }

    public int AvailableTicketsInDuration(TimeSpan duration) =>
        _ticketRefoundDelay == TimeSpan.Zero ? 1 : (int)MathF.Ceiling((float)(duration / _ticketRefoundDelay)) + 1;

    /// <summary>Takes a ticket for a fight that the server has still to count, or gives it back.</summary>
    public void Hold(int tickets) => _heldTickets += tickets;

    /// <summary>Hands out what has come due, also after a long sleep. A raid without an interval has no free tickets.</summary>
    public void OnSecondTick()
    {
        if (_ticketRefoundDelay == TimeSpan.Zero || _tickets >= MaxTickets) return;
        while (dateTimeService.ServerNow >= NextFreeTicketDate)
        {
            NextFreeTicketDate += _ticketRefoundDelay;
            if (_tickets < MaxTickets) _tickets++;
        }
    }
}
