/*
 * Checks that the player can pay before it asks for a new guild, and takes the diamonds only once
 * the server has agreed. The button and the submitted text field both lead to BUTTON_Create, which
 * works out the cost anew and then goes on to CreateGuild or offers a currency exchange. While the
 * popup is shown it listens to the diamond amount to repaint the price, and to the guild to close
 * itself once the player has one. OnHideStart takes off the two service handlers that OnShowStart
 * put on.
 */
using BackendHttp;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Founds a guild. It takes a name and a price; emblem, motto and rules can be chosen later.</summary>
public sealed class UIGuildCreatePopup : UIPanel, IUIGuildCreatePopup
{
    TextField _name;
    UIButton _createButton;
    Color _unaffordableCostColor = Palette.Lacking;
    Text _errorText;
    StringWithTranslation _tooShortErrorText = "guild.create.tooShort";
    StringWithTranslation _invalidErrorText = "guild.create.invalid";

    IGuildService _guilds;
    IGuildPanelHandler _panels;
    IDiamondsService _diamonds;
    IGuildErrorsService _errors;
    IRandom _random;

    void Construct(IGuildService guilds, IGuildPanelHandler panels, IDiamondsService diamonds, IGuildErrorsService errors,
        IRandom random) =>
        (_guilds, _panels, _diamonds, _errors, _random) = (guilds, panels, diamonds, errors, random);

    /// <summary>
    /// Typing clears the last error. The handler is added here and not in OnShowStart, since
    /// OnHideStart does not remove it and each showing would add one more.
    /// </summary>
    public override void OnPanelCreated() => _name.Changed += _ => _errorText.Key = null;

    public override void OnShowStart()
    {
        _name.MaxLength = _guilds.GetConstants().GetMaxNameLength();
        _errorText.Key = null;
        InitPrice();
        _guilds.OnGuildChanged += OnGuildChanged;
        _diamonds.OnAmountChanged += OnDiamondChanged;
    }

    protected override void OnShowEnd() => _name.Focus();

    protected override void OnHideStart()
    {
        _guilds.OnGuildChanged -= OnGuildChanged;
        _diamonds.OnAmountChanged -= OnDiamondChanged;
    }

    void OnGuildChanged()
    {
        if (_guilds.HasGuild()) Close();
    }

    void OnDiamondChanged(long change) => InitPrice();

    void InitPrice()
    {
        // The exchange panel is handed this method as a callback and may call it after the popup
        // is gone.
        if (IsDestroyed) return;
        var cost = GetCreationCost();
        _createButton.Detail = TextPainter.Paint(cost.GetCostTextWithIcon(), cost.IsAffordable() ? Color.White : _unaffordableCostColor);
    }

    Cost GetCreationCost() => _diamonds.CreateCost(_guilds.GetConfig().GetCreationCost());

    void INPUT_Submitted(string words) => BUTTON_Create();

    void BUTTON_Create()
    {
        var cost = GetCreationCost();
        if (cost.IsAffordable()) CreateGuild(cost);
        else _panels.OpenCurrencyExchangePanel((long)(cost.GetRequiredAmount() - cost.GetAvailableAmount()), InitPrice);
    }

    void CreateGuild(Cost cost)
    {
        _errorText.Key = null;
        var name = ShownWords.Clean(_name.Value);
        // Measured after cleaning, so characters that Clean drops do not count. Math.Max keeps an
        // empty name out even if the configured minimum is 0; with a minimum of 3, "ab" is
        // refused.
        if (name.Length < Math.Max(1, _guilds.GetConstants().GetMinNameLength()))
        {
            _errorText.Key = _tooShortErrorText.Key;
            return;
        }

        var (icons, backgrounds) = (_guilds.GetConfig().GetAllAvatarIcons(), _guilds.GetConfig().GetAllAvatarBackgrounds());
        // The popup asks for no emblem, so both halves are drawn from the config's lists, which
        // must not be empty.
        var (icon, background) = (icons[_random.Next(icons.Count)], backgrounds[_random.Next(backgrounds.Count)]);

        // The spinner covers the screen until the answer, so the diamonds are still there to be taken then.
        _panels.AskGuildCreation(name, "", background.GetDefinitionId(), icon.GetDefinitionId(), GuildJoiningPolicy.OPEN, minLevel: 0,
            () => cost.TryPurchase(null, EAnalyticsPlacementType.guild_creation), OnCreationFailure);
    }

    void OnCreationFailure()
    {
        // Why it failed has been told; the name is not always to blame.
        if (!IsDestroyed && _errors.LastErrorCode == nameof(GuildCreateStatus.FAILURE_CONTAINS_PROFANITY))
            _errorText.Key = _invalidErrorText.Key;
    }
}
