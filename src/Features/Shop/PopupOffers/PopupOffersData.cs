/*
 * Holds how many more battles stay without a popup offer and which one was shown last. The
 * repository reads and writes the loaded data's fields, and MergeWith settles two copies of that
 * data.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Offers;

namespace Brimvale.Features.PopupOffers;

/// <summary>Kept so that a restart brings no offer sooner.</summary>
public sealed class PopupOffersData : BaseData
{
    /// <summary>So many more bring no offer.</summary>
    public int QuietBattles;

    public EPopupOfferType LastPopupType;
    public EOfferType LastOfferType;

    public override void MergeWith(BaseData data)
    {
        // The copy with more quiet battles wins, and its three fields move together. With 3 here
        // and 5 in the other, the other's are taken; on a tie these stay.
        var other = (PopupOffersData)data;
        if (other.QuietBattles <= QuietBattles) return;
        (QuietBattles, LastPopupType, LastOfferType) = (other.QuietBattles, other.LastPopupType, other.LastOfferType);
    }
}

public sealed class PopupOffersRepository(IDataHandler handler, PopupOffersData data) : DataRepository<PopupOffersData>(handler, data)
{
    public int QuietBattles
    {
        get => _data.QuietBattles;
        set => Change(ref _data.QuietBattles, value);
    }

    public (EPopupOfferType Kind, EOfferType OfferType) LastShown
    {
        get => (_data.LastPopupType, _data.LastOfferType);
        set
        {
            Change(ref _data.LastPopupType, value.Kind);
            Change(ref _data.LastOfferType, value.OfferType);
        }
    }
}
