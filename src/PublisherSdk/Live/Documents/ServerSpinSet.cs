/*
 * Turns a downloaded set into a SpinSet, converting each nested ServerSpin in list order with the
 * same context.
 */
namespace Zarnok.Live.Offers;

public sealed class ServerSpinSet : ServerFeature, IServerFeatureSet<ServerSpin>
{
    public List<ServerSpin> Features { get; set; } = [];

    public override IFeature ToValidFormat(LiveContext context)
    {
        var set = ConvertToValidFormat(new SpinSet(context));
        set.Features = Features.ConvertAll(spin => (Spin)spin.ToValidFormat(context));
        return set;
    }
}
