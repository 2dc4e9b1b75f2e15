/*
 * Groups the open offers by their random group, passes on those without one, and settles each
 * group on one member through a stored choice or a draw that is then stored.
 */
using Brimvale.Common.Offers;
using Brimvale.Common.Time;
using Zarnok.Live.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>Lets one offer of each random group through, and keeps to it until that offer's window ends.</summary>
public sealed class RandomGroupFilter(IKestrovaOffersRepository repository, IDateTimeService time, IRandom random)
{
    /// <param name="openOffers">Each has a window.</param>
    public List<Offer> FilterOffersByRandomGroup(IEnumerable<Offer> openOffers, Func<Offer, IKestrovaOfferConfig> configOf)
    {
        var groups = openOffers.ToLookup(offer => configOf(offer).GetRandomGroupId());
        return [.. groups[""], .. groups.Where(group => group.Key.Length > 0).Select(group => Choose(group.Key, [.. group]))];
    }

    Offer Choose(string groupId, List<Offer> members)
    {
        // A sole member is passed on without a draw and without being stored, so this doesn't bind
        // the group when others join.
        if (members is [var only]) return only;
        var stored = repository.GetSelectedOfferIdForRandomGroup(groupId);
        // A stored choice that is no longer open isn't among the members, so a new draw replaces
        // it.
        if (members.Find(member => member.name == stored) is { } kept) return kept;

        var chosen = members[random.Range(0, members.Count)];
        var end = chosen.GetCondition<TimeConditions>()!.GetExpirationDate(time.ServerNow);
        repository.SetSelectedOfferForRandomGroup(groupId, chosen.name, end);
        return chosen;
    }
}
