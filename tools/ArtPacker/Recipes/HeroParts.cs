/*
 * Draws what the heroes have in common, as SVG fragments filed in Drawings. Register makes the
 * scarf and the faces, which are the same for all heroes and need one call; Arms is called once
 * per hero by HeroBodies and makes four limbs in that hero's colours. Hero builds the names from
 * "hero-" or its Key, so a renamed drawing must be renamed there too.
 */
namespace Mislaid.ArtPacker;

/// <summary>What the heroes share, in the 32 x 32 box and lit from the top right like the icon set: arms, scarf, and faces that change.</summary>
static class HeroParts
{
    public static void Register(Drawings drawings)
    {
        drawings.Define("hero-scarf", """
        <defs><radialGradient id="sc" cx="0.7" cy="0.1" r="1"><stop offset="0" stop-color="#FFE07A"/><stop offset="1" stop-color="#EE8A1E"/></radialGradient></defs>
        <path d="M18.6 15.6 L23 21.4 L20.2 21 L18.8 23 L15.8 16.4 Z" fill="url(#sc)"/><rect x="8.8" y="12.8" width="14.4" height="5" rx="2.5" fill="url(#sc)"/>
        """);
        // Hero turns the eyes about 16, 17.6. The other eyes are drawn around about the same
        // height, so that they can take the place of these without a jump.
        drawings.Define("hero-eyes", """
        <ellipse cx="12.05" cy="17.6" rx="1.45" ry="2.3" fill="#33203C"/><ellipse cx="19.95" cy="17.6" rx="1.45" ry="2.3" fill="#33203C"/>
        <circle cx="12.6" cy="16.7" r="0.62" fill="#fff"/><circle cx="20.5" cy="16.7" r="0.62" fill="#fff"/><circle cx="11.7" cy="18.8" r="0.3" fill="#fff" opacity=".8"/><circle cx="19.6" cy="18.8" r="0.3" fill="#fff" opacity=".8"/>
        """);
        drawings.Define("hero-eyes-happy", """
        <g fill="none" stroke="#33203C" stroke-width="1.25" stroke-linecap="round"><path d="M10 18.8 Q12 14.9 14 18.8"/><path d="M18 18.8 Q20 14.9 22 18.8"/></g>
        """);
        drawings.Define("hero-eyes-shut", """
        <g fill="none" stroke="#33203C" stroke-width="1.25" stroke-linecap="round" stroke-linejoin="round"><path d="M10.2 15.7 L13.8 17.6 L10.2 19.5"/><path d="M21.8 15.7 L18.2 17.6 L21.8 19.5"/></g>
        """);
        // Brows and tear belong to this drawing, so they come and go with the sad eyes.
        drawings.Define("hero-eyes-sad", """
        <ellipse cx="12.05" cy="18" rx="1.4" ry="2" fill="#33203C"/><ellipse cx="19.95" cy="18" rx="1.4" ry="2" fill="#33203C"/>
        <circle cx="12.4" cy="17" r="0.7" fill="#fff"/><circle cx="20.3" cy="17" r="0.7" fill="#fff"/><circle cx="11.6" cy="19.1" r="0.36" fill="#fff"/><circle cx="19.5" cy="19.1" r="0.36" fill="#fff"/>
        <g fill="none" stroke="#7A3320" stroke-width="1" stroke-linecap="round"><path d="M9.4 14.9 Q11.6 14.4 13.4 12.9"/><path d="M22.6 14.9 Q20.4 14.4 18.6 12.9"/></g>
        <path d="M22.9 18.6 C24.3 20.6 24.4 22.6 22.9 22.6 C21.4 22.6 21.5 20.6 22.9 18.6 Z" fill="#8EDCFF" stroke="#3A86C8" stroke-width=".4"/>
        """);
        // One gradient paints both tongue and throat: the stops at .45 and .5 are so close that
        // they look like an edge.
        drawings.Define("hero-smile", """
        <defs><radialGradient id="mo" cx=".5" cy=".9" r=".9"><stop offset="0" stop-color="#FF7A86"/><stop offset=".45" stop-color="#E2506A"/><stop offset=".5" stop-color="#6E1D3C"/><stop offset="1" stop-color="#4A1433"/></radialGradient></defs>
        <path d="M11.9 23.5 Q16 25.3 20.1 23.5 C20.6 26.8 18.6 28.9 16 28.9 C13.4 28.9 11.4 26.8 11.9 23.5 Z" fill="url(#mo)" stroke="#33203C" stroke-width=".7" stroke-linejoin="round"/>
        """);
        // Chosen in place of hero-smile by a Hero whose Smile is "teeth".
        drawings.Define("hero-teeth", """
        <path d="M14 25 H18 V26.8 C18 28 17.6 28.4 16.9 28.4 C16.3 28.4 16 28 16 27.6 C16 28 15.7 28.4 15.1 28.4 C14.4 28.4 14 28 14 26.8 Z M16 25.4 V27.4" fill="#fff" stroke="#4A1433" stroke-width=".5" stroke-linejoin="round"/>
        <path d="M11.4 24 Q13.6 26.4 16 24.8 Q18.4 26.4 20.6 24" fill="none" stroke="#4A1433" stroke-width="1.1" stroke-linecap="round"/>
        """);
        drawings.Define("hero-ouch", """
        <path d="M12.8 26.2 Q14 24.2 15.2 25.9 Q16.2 27.3 17.2 25.8 Q18.4 24.2 19.4 26" fill="none" stroke="#4A1433" stroke-width="1.1" stroke-linecap="round"/>
        """);
        drawings.Define("hero-sulk", """
        <path d="M13.4 27 Q16 24.4 18.6 27" fill="none" stroke="#4A1433" stroke-width="1.1" stroke-linecap="round"/>
        """);
    }

    /// <param name="paw">Two colours, like the sleeve's: in the light, and in the shade.</param>
    public static void Arms(Drawings drawings, string hero, string sleeve, string sleeveDeep, string paw, string pawDeep)
    {
        Define("arm-back", "M10.4 14.2 C7 15.6 5 18.4 5 21.4 C6.4 23 8.6 23 10 21.6 Z", 7.2f, 22.6f, 2.5f);
        // This arm and the two below begin at about the same shoulder, near the joint at 21.4,
        // 16.8, because Hero shows them as one part, "arm", that turns there.
        Define("arm", "M21 14.2 C24.4 14.4 27.4 16.4 28.6 19 C28 21.2 26 22.2 24 21.8 C23 20.8 21.6 20.2 20.4 20 Z", 27.2f, 20.8f, 2.7f);
        Define("arm-up", "M20.6 14.4 C24 13.4 28.4 10.4 31.6 6.2 C34.4 6.4 35.8 8 35.6 10 C32.6 14.8 27.6 19.2 22.4 20.6 Z", 34.6f, 6.2f, 2.9f);
        Define("arm-down", "M20.8 14.2 C24.2 15.2 26.6 18.6 26.8 22.2 C25.4 23.8 23 23.8 21.6 22.6 C21.4 20.4 20.6 18.6 19.6 17.6 Z", 24.4f, 23.8f, 2.6f);

        // The last three numbers are the paw's centre and radius. The paw is drawn after the
        // sleeve and covers its end, so the centre must lie near the end of the path.
        void Define(string limb, string path, float x, float y, float radius) => drawings.Define($"{hero}-{limb}", $"""
        <defs><radialGradient id="s" cx="0.6" cy="0.1" r="1"><stop offset="0" stop-color="#{sleeve}"/><stop offset="1" stop-color="#{sleeveDeep}"/></radialGradient>
        <radialGradient id="p" cx="0.65" cy="0.15" r="0.95"><stop offset="0" stop-color="#{paw}"/><stop offset="1" stop-color="#{pawDeep}"/></radialGradient></defs>
        <path d="{path}" fill="url(#s)"/><circle cx="{x}" cy="{y}" r="{radius}" fill="url(#p)"/>
        """);
    }
}
