/*
 * Answers whether the S-grade screen may be entered, by level or by a token in hand, and words the
 * message for when it may not.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PopupTextMessage;

namespace Brimvale.UI.Gear;

/// <summary>S-grade gear opens with its level, or earlier for a player who has a token.</summary>
sealed class SGearAccess(IPlayerLevelService levels, ISGearTokensService tokens, ILocalizationService texts,
    IPopupTextMessageService messages)
{
    /// <summary>
    /// Keeps no list of its own: a handler is attached to both sources and has to be removed with
    /// the same delegate to leave both.
    /// </summary>
    public event Action Changed
    {
        add
        {
            tokens.OnAmountChanged += value;
            levels.OnPlayerLevelChanged += value;
        }
        remove
        {
            tokens.OnAmountChanged -= value;
            levels.OnPlayerLevelChanged -= value;
        }
    }

    public bool SGearUnlockedByLevel => levels.HasUnlocked(FeatureEnum.SGear);

    public bool SGearMenuAccessible => SGearUnlockedByLevel || tokens.Amount > 0;

    public void ShowSGearLockedMessage() => messages.ShowMessage(BuildSGearLockedMessage());

    /// <summary>
    /// Levels are counted from zero inside and from one on screen: 9 is shown as 10, and a negative
    /// level as 1.
    /// </summary>
    int GetSGearUnlockLevelForDisplay() => Math.Max(0, levels.GetFeatureUnlockLevel(FeatureEnum.SGear)) + 1;

    string BuildSGearLockedMessage() => texts.GetTranslation("gear.unlocksAt", GetSGearUnlockLevelForDisplay());
}
