package app.qova.biometricset

import android.security.keystore.KeyGenParameterSpec
import android.security.keystore.KeyPermanentlyInvalidatedException
import android.security.keystore.KeyProperties
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.security.GeneralSecurityException
import java.security.KeyStore
import java.security.UnrecoverableKeyException
import javax.crypto.Cipher
import javax.crypto.KeyGenerator

private const val ALIAS = "biometric-set"
private const val STORE = "AndroidKeyStore"

/** Keeps one key that Android destroys when a fingerprint is added; looking at it shows no prompt. */
class BiometricSetModule : Module() {
  private val store by lazy { KeyStore.getInstance(STORE).apply { load(null) } }

  override fun definition() = ModuleDefinition {
    Name("BiometricSet")
    AsyncFunction("changed") { -> changed() }
  }

  private fun changed(): Boolean {
    try {
      val key = store.getKey(ALIAS, null)
      if (key == null) {
        create() // the first call: there is nothing to compare with
      } else {
        Cipher.getInstance("AES/GCM/NoPadding").init(Cipher.ENCRYPT_MODE, key)
      }
      return false
    } catch (e: KeyPermanentlyInvalidatedException) {
      return renew()
    } catch (e: UnrecoverableKeyException) {
      return renew()
    }
  }

  private fun renew(): Boolean {
    store.deleteEntry(ALIAS)
    create()
    return true
  }

  private fun create() {
    val spec = KeyGenParameterSpec.Builder(ALIAS, KeyProperties.PURPOSE_ENCRYPT)
      .setBlockModes(KeyProperties.BLOCK_MODE_GCM)
      .setEncryptionPaddings(KeyProperties.ENCRYPTION_PADDING_NONE)
      .setUserAuthenticationRequired(true)
      .build()
    try {
      val generator = KeyGenerator.getInstance(KeyProperties.KEY_ALGORITHM_AES, STORE)
      generator.init(spec)
      generator.generateKey()
    } catch (e: GeneralSecurityException) {
      // no fingerprint is enrolled: there is no key to keep
    }
  }
}
