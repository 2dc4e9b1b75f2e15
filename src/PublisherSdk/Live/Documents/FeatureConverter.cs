/*
 * Picks the class for an offer record by its type, so 3PO gives a ServerNPO. Case matters, and the
 * base class turns the exception for an unknown type into a JSON error with its path.
 */
namespace Zarnok.Live.Offers;

public sealed class FeatureConverter : JsonCreationConverter<IServerFeature>
{
    protected override IServerFeature GetTargetInstance(string type) => type switch
    {
        "1PO" => new ServerOffer(),
        "SPIN" => new ServerSpin(),
        "SPIN_SET" => new ServerSpinSet(),
        "2PO" or "3PO" or NPO.ChainType => new ServerNPO(),
        _ => throw new NotSupportedException($"Feature Type {type} unexpected."),
    };
}
