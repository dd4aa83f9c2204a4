/*
 * Draws things as SVG markup and hands them to Drawings by name, so that recipes can use them as
 * layers like any other icon. Register writes single things out in full, and calls Brolly and Sock
 * for families that share one shape and differ only in colours. Gradient ids differ from drawing
 * to drawing, since an id has to be unique within one SVG document. Tansy's poses take their short
 * sword and their sock from here.
 */
namespace Mislaid.ArtPacker;

/// <summary>Our own things, drawn where the icon set has none that fits.</summary>
static class ThingParts
{
    /// <summary>
    /// Has to run before SpriteLists reads a list that names one of these things, because Add
    /// refuses a layer that Drawings doesn't have. Brolly and Sock take colours as six hex digits
    /// without the #, which their templates put in front; passing it along would double it and
    /// leave no valid colour.
    /// </summary>
    public static void Register(Drawings drawings)
    {
        // The paw print is drawn twice, brown first and then pale .7 higher (19.6 against 18.9 for
        // the large pad), so that a brown edge shows below and the print seems raised. Move both
        // copies together, with the centres of their rotations. The rim is 14 - 10.9 = 3.1 wide;
        // its gradient is light at the top and that of the inner disc dark, which makes the disc
        // look sunken.
        drawings.Define("coin", """
        <defs><radialGradient id="c1" cx=".66" cy=".25" r=".85"><stop offset="0" stop-color="#FFF3A6"/><stop offset=".5" stop-color="#FFC42E"/><stop offset="1" stop-color="#E8801A"/></radialGradient><linearGradient id="c2" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#F39A1C"/><stop offset="1" stop-color="#FFD95A"/></linearGradient></defs>
        <circle cx="16" cy="16" r="14" fill="url(#c1)"/><circle cx="16" cy="16" r="10.9" fill="url(#c2)"/>
        <g fill="#B45A12"><ellipse cx="16" cy="19.6" rx="4.3" ry="3.5"/><ellipse cx="10.7" cy="15.6" rx="1.7" ry="2.2" transform="rotate(-24 10.7 15.6)"/><ellipse cx="14" cy="12.4" rx="1.8" ry="2.4"/><ellipse cx="18" cy="12.4" rx="1.8" ry="2.4"/><ellipse cx="21.3" cy="15.6" rx="1.7" ry="2.2" transform="rotate(24 21.3 15.6)"/></g>
        <g fill="#FFF0A8"><ellipse cx="16" cy="18.9" rx="4.3" ry="3.5"/><ellipse cx="10.7" cy="14.9" rx="1.7" ry="2.2" transform="rotate(-24 10.7 14.9)"/><ellipse cx="14" cy="11.7" rx="1.8" ry="2.4"/><ellipse cx="18" cy="11.7" rx="1.8" ry="2.4"/><ellipse cx="21.3" cy="14.9" rx="1.7" ry="2.2" transform="rotate(24 21.3 14.9)"/></g>
        """);
        // The colours are light, body and deep, run across the canopy from right to left with the
        // light a quarter of the way in. The shape leaves the box above and below: from the tip at
        // y -9 to the hook's lower edge at 34.4 + 3.5 + 1.5 = 39.4 it is 48.4 high, and about 16
        // wide, so three to one.
        Brolly(drawings, "brolly-grey", "D8D4E2", "8E8AA4", "55506E");
        // The name goes into the gradient ids too, here "brbrolly" and "wobrolly", so it may hold
        // only what an id and a url(#...) can carry.
        Brolly(drawings, "brolly", "C79AFF", "8A4FE0", "4C2A92");
        // The last colour also draws the folds and the band, so it must stand out from the body
        // colour or both fade into the canopy.
        Brolly(drawings, "brolly-red", "FF9A88", "E5484F", "8E2040");
        Brolly(drawings, "brolly-storm", "8EE0FF", "2F7FE0", "1F3F98");
        // The yellow clasp is the same for all brollies; it stays visible on gold because it sits
        // on the deep band.
        Brolly(drawings, "brolly-gold", "FFF6B0", "FFB91F", "C8660E");
        // After light, body and deep come two colours for the trim: stripes, heel, toe and cuff.
        // Stripes, heel and toe are plain rectangles and circles larger than the sock and are cut
        // to its outline by the clip path, so a new outline needs no new trim. The cuff lies
        // outside the clip, since at 13.6 it is wider than the leg at 11.2.
        Sock(drawings, "sock", "FF8FAF", "F0437A", "A81E55", "FFFBEA", "E9C58C");
        // Body and deep are the middle and dark colours of Tansy's tunic.
        Sock(drawings, "sock-teal", "7FF0DC", "23AEA0", "1B6B86", "FFF29A", "F0A21E");
        // Where the trim is white, its second colour alone gives it shading.
        Sock(drawings, "sock-wool", "FFB0A0", "E0503C", "8E2438", "FFFFFF", "D8C8E0");
        Sock(drawings, "sock-mile", "9ADCFF", "3F8CF2", "2A4CB0", "FFFFFF", "BFD8F6");
        Sock(drawings, "sock-gold", "FFF3A0", "FFB91F", "D0700E", "FFFFFF", "FFE9B8");
        // The three swords share one plan and differ in width and colour. Here the blade is 3.3 to
        // each side of x = 16 at the guard, widens to 3.3 x 1.08 = 3.56 at the shoulders, and
        // these lie at .4 + 1.5 x 3.3 = 5.35. The stops at .49 and .51 make a sharp ridge down the
        // middle, which holds only while the blade is symmetrical. The guard comes after blade and
        // grip to hide where they meet.
        drawings.Define("short-sword", """
        <defs><linearGradient id="bshort-sword" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#8E8AB0"/><stop offset=".49" stop-color="#D6D3EA"/><stop offset=".51" stop-color="#FFFFFF"/><stop offset="1" stop-color="#D6D3EA"/></linearGradient>
        <linearGradient id="gshort-sword" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFE98A"/><stop offset="1" stop-color="#E0861E"/></linearGradient><radialGradient id="eshort-sword" cx=".65" cy=".3" r=".8"><stop offset="0" stop-color="#fff"/><stop offset=".35" stop-color="#7FE0FF"/><stop offset="1" stop-color="#2470C4"/></radialGradient></defs>
        <rect x="13.9" y="21" width="4.2" height="8.6" rx="1.4" fill="#7A4A3C"/><path d="M13.9 23.6 L18.1 22.4 V24.2 L13.9 25.4 Z M13.9 26.8 L18.1 25.6 V27.4 L13.9 28.6 Z" fill="#C98455"/><circle cx="16" cy="30" r="2.5" fill="url(#gshort-sword)"/>
        <path d="M12.70 21 L12.44 5.35 L16 .4 L19.56 5.35 L19.30 21 Z" fill="url(#bshort-sword)"/><path d="M15.4 6 H16.6 V19 H15.4 Z" fill="#8E8AB0" opacity=".55"/>
        <path d="M10 17.8 Q13.60 20 16 19.6 Q18.40 20 22 17.8 L22.40 21.4 Q19.00 24 16 23.8 Q13.00 24 9.60 21.4 Z" fill="url(#gshort-sword)"/><circle cx="16" cy="21.6" r="2.2" fill="url(#eshort-sword)"/>
        """);
        // The same plan with a half width of 4.3, which gives 4.64 at the shoulders and a shoulder
        // height of .4 + 6.45 = 6.85. The guard grows from 6 to 7.4 on each side.
        drawings.Define("proper-sword", """
        <defs><linearGradient id="bproper-sword" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#3A86D8"/><stop offset=".49" stop-color="#8FDCFF"/><stop offset=".51" stop-color="#F2FFFF"/><stop offset="1" stop-color="#8FDCFF"/></linearGradient>
        <linearGradient id="gproper-sword" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFF3A0"/><stop offset="1" stop-color="#EE8A1E"/></linearGradient><radialGradient id="eproper-sword" cx=".65" cy=".3" r=".8"><stop offset="0" stop-color="#fff"/><stop offset=".35" stop-color="#FF9BE0"/><stop offset="1" stop-color="#A81F7A"/></radialGradient></defs>
        <rect x="13.9" y="21" width="4.2" height="8.6" rx="1.4" fill="#7A4A3C"/><path d="M13.9 23.6 L18.1 22.4 V24.2 L13.9 25.4 Z M13.9 26.8 L18.1 25.6 V27.4 L13.9 28.6 Z" fill="#C98455"/><circle cx="16" cy="30" r="2.5" fill="url(#gproper-sword)"/>
        <path d="M11.70 21 L11.36 6.85 L16 .4 L20.64 6.85 L20.30 21 Z" fill="url(#bproper-sword)"/><path d="M15.4 6 H16.6 V19 H15.4 Z" fill="#3A86D8" opacity=".55"/>
        <path d="M8.6 17.8 Q13.04 20 16 19.6 Q18.96 20 23.4 17.8 L23.80 21.4 Q19.70 24 16 23.8 Q12.30 24 8.20 21.4 Z" fill="url(#gproper-sword)"/><circle cx="16" cy="21.6" r="2.2" fill="url(#eproper-sword)"/>
        """);
        // The widest of the three, with 5 at the guard, 5.4 at the shoulders and a shoulder height
        // of 7.9. Grip and groove keep their shape in all swords, so a change to them has to be
        // made three times.
        drawings.Define("red-sword", """
        <defs><linearGradient id="bred-sword" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#A81545"/><stop offset=".49" stop-color="#FF5A52"/><stop offset=".51" stop-color="#FFD0A8"/><stop offset="1" stop-color="#FF5A52"/></linearGradient>
        <linearGradient id="gred-sword" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFF6B0"/><stop offset="1" stop-color="#FF9A1E"/></linearGradient><radialGradient id="ered-sword" cx=".65" cy=".3" r=".8"><stop offset="0" stop-color="#fff"/><stop offset=".35" stop-color="#FFF29A"/><stop offset="1" stop-color="#FF8A1E"/></radialGradient></defs>
        <rect x="13.9" y="21" width="4.2" height="8.6" rx="1.4" fill="#7A4A3C"/><path d="M13.9 23.6 L18.1 22.4 V24.2 L13.9 25.4 Z M13.9 26.8 L18.1 25.6 V27.4 L13.9 28.6 Z" fill="#C98455"/><circle cx="16" cy="30" r="2.5" fill="url(#gred-sword)"/>
        <path d="M11.00 21 L10.60 7.90 L16 .4 L21.40 7.90 L21.00 21 Z" fill="url(#bred-sword)"/><path d="M15.4 6 H16.6 V19 H15.4 Z" fill="#A81545" opacity=".55"/>
        <path d="M8 17.8 Q12.80 20 16 19.6 Q19.20 20 24 17.8 L24.40 21.4 Q20.00 24 16 23.8 Q12.00 24 7.60 21.4 Z" fill="url(#gred-sword)"/><circle cx="16" cy="21.6" r="2.2" fill="url(#ered-sword)"/>
        """);
        // Body and rim use one gradient, but it is measured on each shape's own bounds, so the rim
        // runs from light to dark by itself and stands out from the body.
        drawings.Define("pot", """
        <defs><linearGradient id="po" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFB07A"/><stop offset=".5" stop-color="#D9683C"/><stop offset="1" stop-color="#8E3A38"/></linearGradient></defs>
        <path d="M8 9 H24 L22 28 Q22 30 20 30 H12 Q10 30 10 28 Z" fill="url(#po)"/><rect x="5.6" y="4" width="20.8" height="7" rx="2" fill="url(#po)"/><rect x="7" y="11" width="18" height="1.6" fill="#7A2E30" opacity=".45"/>
        """);
        // The strap passes x = 16 at y 2 and is 4 thick, so it overlaps the disc's top at y 3;
        // having the same colour, the two read as one shape. Its right end rises above the box.
        drawings.Define("gear-patch", """
        <path d="M2 4 L30 0" stroke="#3B2346" stroke-width="4"/><circle cx="16" cy="17" r="14" fill="#3B2346"/><path d="M9 17 H23 M16 10 V24" stroke="#FFF3D9" stroke-width="3" stroke-linecap="round"/>
        """);
    }

    // Rolled and slim, as high as three cells: the icon set's umbrella is too stout for its plate.
    static void Brolly(Drawings drawings, string name, string light, string body, string deep) => drawings.Define(name, $"""
        <defs><linearGradient id="br{name}" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#{body}"/><stop offset=".25" stop-color="#{light}"/><stop offset=".6" stop-color="#{body}"/><stop offset="1" stop-color="#{deep}"/></linearGradient>
        <linearGradient id="wo{name}" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#E8B070"/><stop offset="1" stop-color="#8A4B3C"/></linearGradient></defs>
        <rect x="15.1" y="-9" width="1.8" height="6" rx=".9" fill="#E4E0EA"/><rect x="15" y="20" width="2" height="14" fill="#B4AFC2"/>
        <path d="M16 29 V34.4 A3.5 3.5 0 0 0 23 34.4" fill="none" stroke="url(#wo{name})" stroke-width="3" stroke-linecap="round"/>
        <path d="M16 -6 C19.4 1 23 13 23.4 23.4 Q20.8 21.6 18.4 24 Q16 21.6 13.6 24 Q11.2 21.6 8.6 23.4 C9 13 12.6 1 16 -6 Z" fill="url(#br{name})"/>
        <path d="M16 -4 C14.6 6 13.8 15 13.6 23 M16.4 -3 C17.6 6 18.4 15 18.4 23" fill="none" stroke="#{deep}" stroke-width=".7" opacity=".7"/>
        <path d="M11 11.4 Q16 14 21.4 11.4 L21.8 14 Q16 16.6 10.6 14 Z" fill="#{deep}"/><circle cx="17.6" cy="13.9" r="1.3" fill="#FFE36B"/>
        """);

    // One cut for all socks; only the wool differs.
    static void Sock(Drawings drawings, string name, string light, string body, string deep, string trim, string trimDeep) => drawings.Define(name, $"""
        <defs><linearGradient id="so{name}" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#{light}"/><stop offset=".5" stop-color="#{body}"/><stop offset="1" stop-color="#{deep}"/></linearGradient><linearGradient id="sc1{name}" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#{trim}"/><stop offset="1" stop-color="#{trimDeep}"/></linearGradient>
        <clipPath id="sk{name}"><path d="M11.4 2.6 H22.6 V16.4 C22.6 19 21.8 20.8 20 22.4 L14.4 27.4 C10.6 30.6 5.4 29.4 4.4 25.6 C3.8 22.8 5.4 20.8 7.8 19.4 C10.6 17.8 11.4 16.2 11.4 13.6 Z"/></clipPath></defs>
        <g clip-path="url(#sk{name})"><rect width="32" height="32" fill="url(#so{name})"/><rect x="9" y="9.4" width="16" height="2.6" fill="url(#sc1{name})"/><rect x="9" y="14" width="16" height="2.6" fill="url(#sc1{name})"/><circle cx="5" cy="26.6" r="5.4" fill="url(#sc1{name})"/><circle cx="23.2" cy="21.4" r="4.4" fill="url(#sc1{name})"/></g>
        <rect x="10.2" y="1.8" width="13.6" height="5.4" rx="2.4" fill="url(#sc1{name})"/>
        """);
}
