/*
 * Stores the yellow stars through the wallet repository and mirrors the amount in the settings
 * under LastCountKey.
 */
using Brimvale.Engine.Storage;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsData : WalletData<int>;

public sealed class YellowStarsRepository(IDataHandler handler, IStoredSettings settings, ILog log)
    : WalletRepository<YellowStarsData, int>(handler)
{
    /// <summary>A copy of the amount for the remote configuration, which is asked for before any save is loaded.</summary>
    public const string LastCountKey = "Currency_LastYellowStarsCount";

    public override void SetAmount(int amount)
    {
        // A negative amount is refused, and the stored one stays.
        if (amount < 0)
        {
            log.Error("Trying to set negative yellow stars amount");
            return;
        }

        // Compares with the old amount, so it must run before the base stores the new one.
        if (amount != GetAmount()) settings.SetInt(LastCountKey, amount);
        base.SetAmount(amount);
    }

    protected override void OnDataFound()
    {
        settings.SetInt(LastCountKey, GetAmount());
        base.OnDataFound();
    }

    /// <summary>
    /// With no save there is no amount to mirror, so an earlier copy is removed.
    /// </summary>
    protected override void OnDataNotFound() => settings.DeleteKey(LastCountKey);
}
