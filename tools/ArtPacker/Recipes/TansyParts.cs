/*
 * Draws the limbs and faces from which Tansy's recipes build her poses. Register hands each piece
 * to Drawings as SVG markup under its own name, and the recipes ask for it by that name, so it has
 * to run before a recipe with such a piece is checked or baked. Pieces that stand for the same
 * part, such as the three front arms, share one joint and keep their root near it, so that one can
 * replace another. Within a piece, later shapes cover earlier ones.
 */
namespace Mislaid.ArtPacker;

/// <summary>Tansy, limb by limb, in the 32 x 32 box, lit from the top right like the icon set.</summary>
static class TansyParts
{
    /// <summary>
    /// Tansy.Head puts "tansy-" before the names of eyes and mouth at run time, so a search for
    /// "tansy-eyes-sad" doesn't lead to the pose that uses it; rename both ends together. The head
    /// alone isn't drawn here: Strip makes it from the "fox" icon with seven path beginnings, which
    /// belong to that very drawing.
    /// </summary>
    public static void Register(Drawings drawings)
    {
        // The tail leaves the box on the left, past x = -8, while its root lies by the joint at
        // (10, 26). The pale tip repeats the first curve of the tail's outline, so both paths must
        // change together there.
        drawings.Define("tansy-tail", """
        <defs>
          <radialGradient id="tl" cx="0.62" cy="0.3" r="0.8"><stop offset="0" stop-color="#FFB655"/><stop offset="0.6" stop-color="#F77B22"/><stop offset="1" stop-color="#C94E2E"/></radialGradient>
          <radialGradient id="tp" cx="0.7" cy="0.3" r="0.9"><stop offset="0" stop-color="#FFF8E4"/><stop offset="1" stop-color="#F0B7A4"/></radialGradient>
        </defs>
        <path d="M11 28.8 C3 31.6 -6.4 29 -8.6 21.8 C-9.4 19 -7.4 17 -4.8 18 C-1 19.4 4 20 10.6 22.4 Z" fill="url(#tl)"/>
        <path d="M-8.6 21.8 C-9.4 19 -7.4 17 -4.8 18 L-3.2 18.6 C-3.8 19.8 -3 20.4 -3.4 21.6 C-4.4 21.4 -4.6 22.8 -5.6 22.8 C-6 24 -7 23.6 -7.6 24.2 Z" fill="url(#tp)"/>
        """);
        // Poses layer this before tansy-body, so the tunic hides the shoulder. Its colours are
        // darker than those of the front arm, and the paw comes last to cover the sleeve's end.
        drawings.Define("tansy-arm-back", """
        <defs><radialGradient id="s1" cx="0.65" cy="0.1" r="1"><stop offset="0" stop-color="#49D0B8"/><stop offset="1" stop-color="#1B6B86"/></radialGradient>
        <radialGradient id="p1" cx="0.65" cy="0.15" r="0.95"><stop offset="0" stop-color="#FFC163"/><stop offset="1" stop-color="#E5652A"/></radialGradient></defs>
        <path d="M10.4 14.2 C7 15.6 5 18.4 5 21.4 C6.4 23 8.6 23 10 21.6 Z" fill="url(#s1)"/><circle cx="7.2" cy="22.6" r="2.5" fill="url(#p1)"/>
        """);
        // The boots come first, so that the tunic, which ends at y 27.6, covers their tops at y
        // 25. The soles end at 28.4 + 3.2 = 31.6, which is also the height of the body's joint.
        drawings.Define("tansy-body", """
        <defs>
          <radialGradient id="tunic" cx="0.7" cy="0.15" r="0.95"><stop offset="0" stop-color="#74F0CC"/><stop offset="0.5" stop-color="#23AEA0"/><stop offset="1" stop-color="#1B6B86"/></radialGradient>
          <radialGradient id="boot" cx="0.65" cy="0.1" r="1"><stop offset="0" stop-color="#C98455"/><stop offset="1" stop-color="#6A3544"/></radialGradient>
          <linearGradient id="strap" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#D0935A"/><stop offset="1" stop-color="#8A4B3C"/></linearGradient>
          <radialGradient id="buckle" cx="0.7" cy="0.2" r="1"><stop offset="0" stop-color="#FFE98A"/><stop offset="1" stop-color="#F0A21E"/></radialGradient>
        </defs>
        <rect x="9.6" y="25" width="5.8" height="6.4" rx="2.2" fill="url(#boot)"/><rect x="17" y="25" width="5.8" height="6.4" rx="2.2" fill="url(#boot)"/>
        <rect x="9.4" y="28.4" width="7" height="3.2" rx="1.6" fill="url(#boot)"/><rect x="17" y="28.4" width="7.2" height="3.2" rx="1.6" fill="url(#boot)"/>
        <path d="M10.4 13 H21.6 C23.4 17 24.4 22 24 26.2 C24 27.2 23.4 27.6 22.6 27.6 H9.4 C8.6 27.6 8 27.2 8 26.2 C7.6 22 8.6 17 10.4 13 Z" fill="url(#tunic)"/>
        <path d="M9.2 16 L11.8 14 L22.9 22.9 L22.6 25 Z" fill="url(#strap)" opacity="0.9"/>
        <path d="M8 22.6 C13 24 19 24 24 22.6 L24.1 25 C19 26.5 13 26.5 7.9 25 Z" fill="url(#strap)"/>
        <rect x="13.8" y="22.7" width="4.4" height="4" rx="1.1" fill="url(#buckle)"/><rect x="15.1" y="23.9" width="1.8" height="1.6" rx="0.5" fill="#8A4B3C"/>
        """);
        // The loose end comes first, so that the band lies over its knot. The band, y 12.8 to
        // 17.8, also hides the tunic's straight upper edge at y 13.
        drawings.Define("tansy-scarf", """
        <defs><radialGradient id="sc" cx="0.7" cy="0.1" r="1"><stop offset="0" stop-color="#FFE07A"/><stop offset="1" stop-color="#EE8A1E"/></radialGradient></defs>
        <path d="M18.6 15.6 L23 21.4 L20.2 21 L18.8 23 L15.8 16.4 Z" fill="url(#sc)"/><rect x="8.8" y="12.8" width="14.4" height="5" rx="2.5" fill="url(#sc)"/>
        """);
        // The shoulder surrounds the joint (21.4, 16.8), which serves all three front arms. A held
        // thing is layered before the arm, so the paw at (27.2, 20.8) closes over it; if the paw
        // moves, the things must follow.
        drawings.Define("tansy-arm", """
        <defs><radialGradient id="s2" cx="0.6" cy="0.1" r="1"><stop offset="0" stop-color="#8DF7D8"/><stop offset="1" stop-color="#1F8F95"/></radialGradient>
        <radialGradient id="p2" cx="0.65" cy="0.15" r="0.95"><stop offset="0" stop-color="#FFCB74"/><stop offset="1" stop-color="#E8692B"/></radialGradient></defs>
        <path d="M21 14.2 C24.4 14.4 27.4 16.4 28.6 19 C28 21.2 26 22.2 24 21.8 C23 20.8 21.6 20.2 20.4 20 Z" fill="url(#s2)"/><circle cx="27.2" cy="20.8" r="2.7" fill="url(#p2)"/>
        """);
        // The eyes mirror each other about x = 16, as 12.05 + 19.95 = 32, but the large glints
        // both sit .55 to the right of their eye's middle, towards the light.
        drawings.Define("tansy-eyes", """
        <ellipse cx="12.05" cy="17.6" rx="1.45" ry="2.3" fill="#33203C"/><ellipse cx="19.95" cy="17.6" rx="1.45" ry="2.3" fill="#33203C"/>
        <circle cx="12.6" cy="16.7" r="0.62" fill="#fff"/><circle cx="20.5" cy="16.7" r="0.62" fill="#fff"/><circle cx="11.7" cy="18.8" r="0.3" fill="#fff" opacity=".8"/><circle cx="19.6" cy="18.8" r="0.3" fill="#fff" opacity=".8"/>
        """);
        // The stops at .45 and .5 lie so close together that the gradient forms an edge: a red
        // tongue below and a dark mouth above, from one shape.
        drawings.Define("tansy-smile", """
        <defs><radialGradient id="mo" cx=".5" cy=".9" r=".9"><stop offset="0" stop-color="#FF7A86"/><stop offset=".45" stop-color="#E2506A"/><stop offset=".5" stop-color="#6E1D3C"/><stop offset="1" stop-color="#4A1433"/></radialGradient></defs>
        <path d="M11.9 23.5 Q16 25.3 20.1 23.5 C20.6 26.8 18.6 28.9 16 28.9 C13.4 28.9 11.4 26.8 11.9 23.5 Z" fill="url(#mo)" stroke="#33203C" stroke-width=".7" stroke-linejoin="round"/>
        """);
        // Starts at the same shoulder as tansy-arm but leaves the box: the paw reaches x 34.6 +
        // 2.9 = 37.5.
        drawings.Define("tansy-arm-up", """
        <defs><radialGradient id="s3" cx="0.6" cy="0.1" r="1"><stop offset="0" stop-color="#8DF7D8"/><stop offset="1" stop-color="#1F8F95"/></radialGradient>
        <radialGradient id="p3" cx="0.65" cy="0.15" r="0.95"><stop offset="0" stop-color="#FFCB74"/><stop offset="1" stop-color="#E8692B"/></radialGradient></defs>
        <path d="M20.6 14.4 C24 13.4 28.4 10.4 31.6 6.2 C34.4 6.4 35.8 8 35.6 10 C32.6 14.8 27.6 19.2 22.4 20.6 Z" fill="url(#s3)"/><circle cx="34.6" cy="6.2" r="2.9" fill="url(#p3)"/>
        """);
        drawings.Define("tansy-arm-down", """
        <defs><radialGradient id="s4" cx="0.6" cy="0.1" r="1"><stop offset="0" stop-color="#8DF7D8"/><stop offset="1" stop-color="#1F8F95"/></radialGradient>
        <radialGradient id="p4" cx="0.65" cy="0.15" r="0.95"><stop offset="0" stop-color="#FFCB74"/><stop offset="1" stop-color="#E8692B"/></radialGradient></defs>
        <path d="M20.8 14.2 C24.2 15.2 26.6 18.6 26.8 22.2 C25.4 23.8 23 23.8 21.6 22.6 C21.4 20.4 20.6 18.6 19.6 17.6 Z" fill="url(#s4)"/><circle cx="24.4" cy="23.8" r="2.6" fill="url(#p4)"/>
        """);
        // A quadratic curve goes only half way to its control point, so the lids peak at (18.8 +
        // 14.9) / 2 = 16.85.
        drawings.Define("tansy-eyes-happy", """
        <g fill="none" stroke="#33203C" stroke-width="1.25" stroke-linecap="round"><path d="M10 18.8 Q12 14.9 14 18.8"/><path d="M18 18.8 Q20 14.9 22 18.8"/></g>
        """);
        // The points lie at y 17.6, the height of the eyes' joint and of the open eyes.
        drawings.Define("tansy-eyes-shut", """
        <g fill="none" stroke="#33203C" stroke-width="1.25" stroke-linecap="round" stroke-linejoin="round"><path d="M10.2 15.7 L13.8 17.6 L10.2 19.5"/><path d="M21.8 15.7 L18.2 17.6 L21.8 19.5"/></g>
        """);
        // The tear is part of this piece, so whatever moves the eyes moves it too.
        drawings.Define("tansy-eyes-sad", """
        <ellipse cx="12.05" cy="18" rx="1.4" ry="2" fill="#33203C"/><ellipse cx="19.95" cy="18" rx="1.4" ry="2" fill="#33203C"/>
        <circle cx="12.4" cy="17" r="0.7" fill="#fff"/><circle cx="20.3" cy="17" r="0.7" fill="#fff"/><circle cx="11.6" cy="19.1" r="0.36" fill="#fff"/><circle cx="19.5" cy="19.1" r="0.36" fill="#fff"/>
        <g fill="none" stroke="#7A3320" stroke-width="1" stroke-linecap="round"><path d="M9.4 14.9 Q11.6 14.4 13.4 12.9"/><path d="M22.6 14.9 Q20.4 14.4 18.6 12.9"/></g>
        <path d="M22.9 18.6 C24.3 20.6 24.4 22.6 22.9 22.6 C21.4 22.6 21.5 20.6 22.9 18.6 Z" fill="#8EDCFF" stroke="#3A86C8" stroke-width=".4"/>
        """);
        // Serves both the hit and the puzzled pose, so a change shows in both.
        drawings.Define("tansy-ouch", """
        <path d="M12.8 26.2 Q14 24.2 15.2 25.9 Q16.2 27.3 17.2 25.8 Q18.4 24.2 19.4 26" fill="none" stroke="#4A1433" stroke-width="1.1" stroke-linecap="round"/>
        """);
        // The ends at y 27 hang below the middle, which lies at (27 + 24.4) / 2 = 25.7.
        drawings.Define("tansy-sulk", """
        <path d="M13.4 27 Q16 24.4 18.6 27" fill="none" stroke="#4A1433" stroke-width="1.1" stroke-linecap="round"/>
        """);

        // The icon's own dots and mouth make room for eyes and mouths that can change.
        drawings.Strip("tansy-head", "fox", "M19.562", "M11.982", "M19.809", "M12.229", "m15.17 23.953", "M15.977 23.64", "M16 23.64");
    }
}
