/*
 * Builds the shop's address in two steps. The constructor fixes host, app and the choice between
 * simulation and published file, while GetURL fills in the shop id on each call, so a later remote
 * configuration still counts.
 */
using System.Globalization;
using DW;
using Zarnok.Dialwise.Core;

namespace Zarnok.Live.Core;

/// <summary>The address of the shop that the remote configuration names.</summary>
public sealed class ShopUrlHandler : IUrlHandler
{
    readonly Pemberkit _pemberkit;

    // With a place for the shop's id.
    readonly string _url;

    public ShopUrlHandler(PublisherHosts hosts, DialwisePersistentData saved, Pemberkit pemberkit, World world)
    {
        _pemberkit = pemberkit;
        var (host, app) = (hosts.Address?.GetLeftPart(UriPartial.Authority), Uri.EscapeDataString(world.Application.Identifier));
        var version = saved.SavedStatus == Status.live ? "live" : "wip";
        // The doubled braces leave "{0}" for GetURL, and escaping keeps braces in the app's
        // identifier out of the format.
        _url = saved.IsSimulation
            ? $"{host}/api/shop/simulations?appId={app}&versionId={version}&shopId={{0}}"
            : $"{host}/{app}/{{0}}.json";
    }

    public string GetURL()
    {
        var shopId = _pemberkit.GetItem<ShopManagementClass>()?.shopId;
        return string.Format(CultureInfo.InvariantCulture, _url, Uri.EscapeDataString(string.IsNullOrEmpty(shopId) ? "default" : shopId));
    }
}
