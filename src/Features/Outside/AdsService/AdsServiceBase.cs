/*
 * Changes the premium flags in the repository and announces a change only when the value differs
 * from the stored one.
 */
using Brimvale.Features.Monetization;

namespace Brimvale.Features.Ads;

/// <summary>The two premium flags, which the real and the debug service keep alike.</summary>
public abstract class AdsServiceBase(IAdsRepository adsRepository)
{
    public event Action? OnPremiumChanged;

    public virtual bool IsPremium() => adsRepository.IsPremium();

    public virtual bool IsSuperPremium() => adsRepository.IsSuperPremium();

    public virtual void SetPremium(bool isPremium)
    {
        if (isPremium == adsRepository.IsPremium()) return;
        adsRepository.SetPremium(isPremium);
        Announce();
    }

    public virtual void SetSuperPremium(bool isSuperPremium)
    {
        if (isSuperPremium == adsRepository.IsSuperPremium()) return;
        // Super premium brings premium with it, but losing it leaves premium on. Without premium
        // before, this announces twice, the first time with the super flag still unset.
        if (isSuperPremium) SetPremium(true);
        adsRepository.SetSuperPremium(isSuperPremium);
        Announce();
    }

    protected virtual void Announce() => OnPremiumChanged?.Invoke();
}
