/*
 * Draws the season's banner from the service and the configuration. UpdateVisuals does all of it
 * and stores no state, so it can be run at any time: on enabling, when a premium tier is unlocked
 * and when the season changes. OnDisabled takes the two handlers off again.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>The season's banner: its name, the time that is left, and the paid track, for sale or owned.</summary>
public sealed class UISeasonPassOfferView : Component
{
    Image background;
    Image ticket;
    SceneObject getButton;
    SceneObject? upgradeButton;
    SceneObject activatedRoot;
    Text activatedText;
    Text seasonText;
    Text _nameText;
    UITimerDisplay seasonTimer;

    ISeasonPassService _pass;
    ISeasonPassConfig _config;

    void Initialize(ISeasonPassService pass, ISeasonPassConfig config) => (_pass, _config) = (pass, config);

    protected override void OnEnabled()
    {
        UpdateVisuals();
        _pass.OnPremiumTierUnlocked += UpdateVisuals;
        _pass.OnSeasonChanged += UpdateVisuals;
    }

    protected override void OnDisabled()
    {
        _pass.OnPremiumTierUnlocked -= UpdateVisuals;
        _pass.OnSeasonChanged -= UpdateVisuals;
    }

    void UpdateVisuals()
    {
        var (isPremium, isPlus) = (_pass.TierIsUnlocked(SeasonPassTier.PremiumTier1), _pass.TierIsUnlocked(SeasonPassTier.PremiumTier2));
        seasonText.SetKey("season.title", _pass.GetCurrentSeason());
        // Without visual data for the season, the name and pictures stay as they were, while the
        // buttons and the timer are still updated.
        if (_config.GetSeasonVisualData(_pass.GetCurrentSeason()) is { } look)
        {
            _nameText.SetKey(look.GetName().Key);
            background.Sprite = isPlus ? look.GetOfferBackgroundPlus() : look.GetOfferBackground();
            ticket.Sprite = isPlus ? look.GetTicketIconPlus() : look.GetTicketIcon();
        }

        // With no tier owned, only the get button shows. The first tier swaps it for the upgrade
        // button and the active mark, and the second leaves just the mark, with its own text.
        getButton.SetActive(!isPremium);
        upgradeButton?.SetActive(isPremium && !isPlus);
        activatedRoot.SetActive(isPremium);
        activatedText.SetKey(isPlus ? "season.plusActive" : "season.active");
        seasonTimer.SetEndTime(_pass.GetSeasonEndTime());
    }
}
