/*
 * Two views of the raid's tickets, both redrawn from the raid's data by Refresh. The first shows
 * how many the player has of how many he can hold; the second also lets him ask for another. Its
 * Obstacle decides both how the button looks and what a press does, and _isAsking blocks the
 * button until the request is answered.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>The player's raid tickets, of how many he can hold.</summary>
public sealed class UIGuildTicketsWidget : RaidView
{
    Text _ticketsText;
    UIProgressBar? _ticketsSlider;

    public override void Refresh() => UpdateTickets();

    public void UpdateTickets()
    {
        // Also fails for a missing raid or a maximum of 0; either way 0/1 is shown, so the bar
        // never gets a maximum of 0.
        if (Raid is { State: EGuildBossRaidState.OnGoing, TicketsData: { MaxTickets: > 0 } tickets })
            Show(tickets.AvailableTickets, tickets.MaxTickets);
        else SetEmpty();
    }

    public void SetEmpty() => Show(0, 1);

    void Show(int tickets, int most)
    {
        _ticketsText.Value = $"{tickets}/{most}";
        _ticketsSlider?.SetProgress(tickets, most);
    }
}

/// <summary>Hands out the day's spare ticket.</summary>
public sealed class UIGuildBossRaidTicketPurchaseWidget : RaidView
{
    Text? _ticketsText;
    UIButton _purchaseButton;
    StringWithTranslation _noneLeftMessage = "raid.tickets.spare.none";
    StringWithTranslation _fullMessage = "raid.tickets.full";

    IPopupTextMessageService _messages;
    ILocalizationService _texts;
    bool _isAsking;

    /// <summary>
    /// The first match wins: with no purchase left and the tickets full, the player hears that none
    /// is left.
    /// </summary>
    StringWithTranslation? Obstacle => Raid.TicketsData switch
    {
        { PurchaseLeft: < 1 } => _noneLeftMessage,
        var tickets when tickets.AvailableTickets >= tickets.MaxTickets => _fullMessage,
        _ => null,
    };

    void Construct(IPopupTextMessageService messages, ILocalizationService texts) => (_messages, _texts) = (messages, texts);

    public override void Refresh() => UpdateTickets();

    public void UpdateTickets()
    {
        if (Raid.State != EGuildBossRaidState.OnGoing)
        {
            SetEmpty();
            return;
        }

        _ticketsText?.Value = $"{Raid.TicketsData.AvailableTickets}";
        // An obstacle only dims the button. It can still be pressed, so that BUTTON_Purchase can
        // tell the player the reason.
        _purchaseButton.Interactable = !_isAsking;
        _purchaseButton.Dimmed = Obstacle != null;
    }

    public void SetEmpty()
    {
        _ticketsText?.Value = "0";
        _purchaseButton.Interactable = false;
    }

    void BUTTON_Purchase()
    {
        if (Obstacle is { } obstacle)
        {
            _messages.ShowMessage(_texts.GetTranslation(obstacle));
            return;
        }

        // Set before UpdateTickets, which reads it to switch the button off.
        _isAsking = true;
        UpdateTickets();
        // End is passed for both callbacks, so either one frees the button.
        RaidService.PurchaseTicket(End, End);
    }

    void End()
    {
        _isAsking = false;
        // The answer may come when the widget is hidden. The flag is cleared even so, but the
        // drawing waits for a later refresh.
        if (IsActiveAndEnabled) UpdateTickets();
    }
}
