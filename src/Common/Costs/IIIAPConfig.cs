namespace Brimvale.Common.Costs;

/// <summary>The products of the store. The store knows each by its full id: the prefix, a point and the product's body.</summary>
public interface IIIAPConfig
{
    string GetProductIdPrefix();
    string GetFullProductId(IIAPProductDefinition productDefinition) => GetFullProductId(productDefinition.GetProductIdBody());
    string GetFullProductId(string productIdBody) => $"{GetProductIdPrefix()}.{productIdBody}";
    string GetProductIdBody(string fullProductId) => fullProductId.Replace($"{GetProductIdPrefix()}.", "");
    List<IIAPProductDefinition> GetProductDefinitions();

    /// <summary>After so many seconds of game time without an answer, a purchase is reported as deferred.</summary>
    float GetDeferralTimeoutInSeconds();

    IIAPProductDefinition? FindProduct(string productIdBody) =>
        GetProductDefinitions().Find(product => product.GetProductIdBody() == productIdBody);
}
