/*
 * Holds the publisher's JSON answer, one line for each film. CrossPromoService parses it, drops
 * lines whose id doesn't fit, and later sets the two flags that are kept out of the JSON; IsReady
 * rests on these.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;

/// <summary>What other apps the publisher wants to have shown.</summary>
public sealed class CrossPromoResponse
{
    [JsonProperty("lines")] public CrossPromoResponseLine[]? Lines { get; set; }
}

/// <summary>One film about another app.</summary>
public sealed partial class CrossPromoResponseLine
{
    /// <summary>
    /// The empty defaults stand for fields that are missing. An explicit null in the JSON replaces
    /// them, so readers must still expect null.
    /// </summary>
    [JsonProperty("external_id")] public string ExternalId { get; set; } = "";
    [JsonProperty("app_title")] public string AppTitle { get; set; } = "";
    [JsonProperty("app_store_id")] public string AppStoreId { get; set; } = "";
    [JsonProperty("app_scheme")] public string AppScheme { get; set; } = "";
    [JsonProperty("click_url")] public string ClickUrl { get; set; } = "";
    [JsonProperty("impression_url")] public string ImpressionUrl { get; set; } = "";
    [JsonProperty("result_url")] public string ResultUrl { get; set; } = "";
    [JsonProperty("creative_text")] public string CreativeText { get; set; } = "";
    [JsonProperty("creative_button")] public string CreativeButton { get; set; } = "";
    [JsonProperty("creative_type")] public string CreativeType { get; set; } = "";
    [JsonProperty("creative_url")] public string CreativeUrl { get; set; } = "";
    [JsonProperty("hasCatalog")] public bool HasCatalog { get; set; }
    [JsonProperty("catalogParams")] public string CatalogParams { get; set; } = "";

    [JsonIgnore] public bool WasLoaded { get; set; }
    [JsonIgnore] public bool WasInstalled { get; set; }

    /// <summary>
    /// A video with the id ab1 becomes crosspromo_ab1.mp4. Other types get no ending.
    /// </summary>
    public string GetLocalName() => $"{CrossPromoService.FilePrefix}{ExternalId}{(CreativeType == "video" ? ".mp4" : "")}";
    public bool IsReady() => WasLoaded && !WasInstalled;

    /// <summary>Its id becomes a file's name, and comes from outside.</summary>
    [JsonIgnore] public bool HasSafeId => SafeId().IsMatch(ExternalId ?? "");

    /// <summary>
    /// Allows 1 to 64 letters, digits, "_" and "-", hence no dot or path separator. Unlike "$",
    /// "\z" also refuses a line break at the end.
    /// </summary>
    [GeneratedRegex(@"\A[A-Za-z0-9_-]{1,64}\z")]
    private static partial Regex SafeId();
}
