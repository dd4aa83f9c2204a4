/*
 * Registers the small drawings that the layers in Keepers call by name, and three icons in new
 * colours. The eyes, mouth and roots are SVG fragments in the coordinates of a 32 x 32 box, and
 * Keepers places them by those coordinates, so a shape moved here moves on every creature that
 * wears it.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>What the Keepers share: eyes of one make, and a mouth and feet for those whom nature gave none.</summary>
static class KeeperParts
{
    public static void Register(Drawings drawings)
    {
        // Keepers.Eyes counts on the near eye being centred at 20, 16 and 22 wide. For 6.8, 11.2
        // and size 7 the scale is .318 and the layer starts at about .44, 6.11, which brings that
        // eye to the point asked for.
        drawings.Define("keeper-eyes", """
        <defs><radialGradient id="ke" cx=".6" cy=".3" r=".8"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#D9D0E8"/></radialGradient></defs>
        <circle cx="8.6" cy="14.6" r="8" fill="#3B2346"/><circle cx="8.6" cy="14.6" r="6" fill="url(#ke)"/><circle cx="6.2" cy="15.6" r="3.2" fill="#3B2346"/><circle cx="7.4" cy="14.2" r="1.1" fill="#fff"/>
        <circle cx="20" cy="16" r="11" fill="#3B2346"/><circle cx="20" cy="16" r="8.9" fill="url(#ke)"/><circle cx="16.4" cy="17.3" r="4.7" fill="#3B2346"/><circle cx="18.2" cy="15.2" r="1.7" fill="#fff"/>
        <path d="M9.2 10.6 C13 3.4 26 1.6 31 9.6 C24 8.4 16 9 9.2 13.4 Z" fill="#3B2346"/>
        """);
        // Both eyes together span 0 to 32 around 16, 16, which is why Keepers.Stare divides by 32
        // and steps back by half the size.
        drawings.Define("keeper-stare", """
        <defs><radialGradient id="ks" cx=".6" cy=".3" r=".8"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#D9D0E8"/></radialGradient></defs>
        <circle cx="8" cy="16" r="8" fill="#3B2346"/><circle cx="24" cy="16" r="8" fill="#3B2346"/><circle cx="8" cy="16" r="6.4" fill="url(#ks)"/><circle cx="24" cy="16" r="6.4" fill="url(#ks)"/>
        <circle cx="5.8" cy="17" r="3.5" fill="#3B2346"/><circle cx="21.8" cy="17" r="3.5" fill="#3B2346"/><circle cx="7.1" cy="15.4" r="1.2" fill="#fff"/><circle cx="23.1" cy="15.4" r="1.2" fill="#fff"/>
        <path d="M-.6 9.4 C3 4.4 11.6 5.4 15.8 12.2 C10 10.2 5 9.6 -.6 11.2 Z M32.6 9.4 C29 4.4 20.4 5.4 16.2 12.2 C22 10.2 27 9.6 32.6 11.2 Z" fill="#3B2346"/>
        """);
        drawings.Define("keeper-mouth", """
        <path d="M8 22.4 Q17 19.4 25.4 22.8 Q24 29.6 16.4 29.4 Q9.4 29 8 22.4 Z" fill="#5E1738" stroke="#3B2346" stroke-width="1.6" stroke-linejoin="round"/><path d="M19 21.6 L21 25.6 L23 22.2 Z M10.6 27 L13 23.6 L15 28.6 Z" fill="#fff"/><path d="M14 28.4 Q17 25.4 20.4 28 Q17.4 29.8 14 28.4 Z" fill="#FF6E7E"/>
        """);
        drawings.Define("keeper-roots", """
        <defs><linearGradient id="rt" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#9A6A4A"/><stop offset="1" stop-color="#5C3440"/></linearGradient></defs>
        <path d="M11 26 C11.4 29 10.6 31 7.4 32.4 H14 C14.6 30 14.4 28 14.6 26 Z M17.4 26 C17.6 28 17.4 30 18 32.4 H24.6 C21.4 31 20.6 29 21 26 Z" fill="url(#rt)" stroke="#5C3440" stroke-width=".6" stroke-linejoin="round"/>
        """);

        // The goose's brown turns white, her beak stays; the ant's black turns to liquorice with some light in it.
        drawings.Repaint("keeper-goose", "goose", c => c.Red - c.Blue < 95 && c.Red - c.Green < 90 ? c.Mix(SKColors.White, .78f) : c);
        drawings.Repaint("keeper-ant", "ant", c => c.Mix(Palette.Hex("B5506A"), .42f));
        // Red and blue change places, with blue dimmed on the way, and green is lifted to between
        // 90 and 217, so no cast overflows. A red of 200, 40, 30 becomes 16, 110, 200.
        drawings.Repaint("keeper-jay", "bird", c => new SKColor((byte)(c.Blue * .55f), (byte)(90 + c.Green * .5f), c.Red));
    }
}
